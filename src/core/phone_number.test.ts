/*
 * Checks how typed phone numbers become bare digits with a verdict, and how the country code is
 * cut from them. Validation reads the player's country from the app's controller, so the app has
 * to exist before it is called.
 */
import { expect, test } from 'vitest'
import { createTestApp } from '../../test/support/testApp.ts'
import { getRegionPrefix, ValidatePhoneNumber } from './phone_number.ts'

// Reading stops at the first character that no number holds, so '12.3' keeps '12'. Letters become
// key digits: "Flowers" gives 3569377.
test.each([
  ['', false, ''],
  [undefined, false, ''],
  ['()-', false, ''],
  ['12.3', false, '12'],
  ['+49 (30) 123-456', true, '4930123456'],
  ['1-800-Flowers', true, '18003569377'],
  ['8 912 345-67-89', true, '89123456789'],
  ['1 012 345 6789', false, '10123456789'],
  ['1 911 555 1234', false, '19115551234'],
  ['1 555 012 3456', false, '15550123456'],
  ['1 212 555 0123', true, '12125550123'],
])('%j is a number: %s, and as digits %s', (typed, valid, phone) => {
  createTestApp()
  expect(ValidatePhoneNumber(typed)).toEqual({ valid, phone })
})

// Ten digits without a plus get the 1; nine digits stay as they are.
test('national numbers of the USA get their country code, others are left alone', () => {
  const controller = createTestApp()
  const digits = () => ['2125550123', '212555012', '+2125550123'].map((typed) => ValidatePhoneNumber(typed).phone)
  expect(digits()).toEqual(['2125550123', '212555012', '2125550123'])
  controller.userStatedCountry = 'US'
  expect(digits()).toEqual(['12125550123', '212555012', '2125550123'])
})

test('the country code of a number', () => {
  const codes = ['1212', '7495', '2012', '2712', '2341', '3581', '3312', '4201', '4411', '5091', '5511', '6701']
  codes.push('6112', '8801', '8210', '8521', '9711', '9112', '0123')
  expect(codes.map(getRegionPrefix).join(' ')).toBe('1 7 20 27 234 358 33 420 44 509 55 670 61 880 82 852 971 91 ')
})
