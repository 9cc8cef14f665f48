import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest'
import { app, type Controller } from '../app.ts'
import { DateTimeFormat, NumberFormat } from './built_in_formats.ts'
import { formatDate, formatNumberForLocale } from './formats.ts'

const { controller } = app
beforeAll(() => {
  app.controller = {} as Controller
})
afterEach(() => {
  vi.restoreAllMocks()
})
afterAll(() => {
  app.controller = controller
})

const time = new Date(2019, 11, 31, 9, 5)

test.each([
  ['en-US', '12.31.19', /^12\/31\/19.*9:05\sAM$/],
  ['de', '31.12.19', /^31\.12\.19.*9:05$/],
  ['ar-EG', '٣١.١٢.١٩', /٠٥/],
])('the date in %s is %s', (locale, date, withTime) => {
  app.controller.locale = locale
  expect(formatDate(time.getTime())).toBe(date)
  expect(formatDate(String(time.getTime()))).toBe(date)
  expect(formatDate(time.toUTCString())).toBe(date)
  expect(formatDate(time.getTime(), true)).toMatch(withTime)
})

test.each([0, '0', '', undefined, null, Number.NaN, 'yesterday', 1e300, {}])('%s is no date', (value) => {
  expect(formatDate(value, true)).toBe('')
})

test('numbers are written for the locale of the phone or a given one', () => {
  app.controller.locale = 'de'
  expect(formatNumberForLocale(1234567.5)).toBe('1.234.567,5')
  expect(formatNumberForLocale('1234.5', 'en')).toBe('1,234.5')
  expect(formatNumberForLocale(undefined)).toBe('')
})

const wholeNumbers = [0, -0, 7, -999, 1000, -9999, 10000, 1234567, -(2 ** 53) + 1, 2 ** 60, 1e21, 1 / 0]

test.each([
  ...['en-US', 'ru-RU', 'de-DE', 'es-ES', 'fr-FR', 'pl-PL', 'be-BY', 'cs-CZ', 'es-MX', 'ja-JP', 'kk-KZ', 'ko-KR'],
  ...['pt-BR', 'th-TH', 'tr-TR', 'uk-UA', 'zh-CN', 'zh-TW', 'pt-PT', 'de-CH', 'de-AT', 'en-IN', 'sv', 'ar-EG', 'fa'],
  undefined,
])('whole numbers are written in %s as by the browser', (locale) => {
  app.controller.locale = locale
  const format = new Intl.NumberFormat(locale)
  expect(wholeNumbers.map((number) => formatNumberForLocale(number))).toEqual(wholeNumbers.map(format.format))
})

test.each([undefined, 'en_AU', 'uk'])("in %s they don't wait for the browser's first number format", (locale) => {
  const makeFormat = vi.spyOn(Intl, 'NumberFormat')
  app.controller.locale = locale
  expect(formatNumberForLocale(4815300)).toMatch(/^4.815.300$/)
  expect(makeFormat).not.toHaveBeenCalled()
})

test.each([
  ['de_DE', 'de-DE'],
  ['de_DE_#Latn', 'de-DE'],
  ['de_DE@calendar=gregorian', 'de-DE'],
  ['en_GB.UTF-8', 'en-GB'],
  ['sr__#Latn', 'sr'],
  ['no_NO_NY', 'no-NO'],
  ['C', undefined],
  ['', undefined],
])('a phone that calls its locale "%s" gets the formats of %s', (locale, tag) => {
  app.controller.locale = locale
  expect(formatNumberForLocale(1234.5)).toBe(new Intl.NumberFormat(tag).format(1234.5))
  const date = new Intl.DateTimeFormat(tag, { day: '2-digit', month: '2-digit', year: '2-digit' }).format(time)
  expect(formatDate(time.getTime())).toBe(date.match(/\d+/g)!.join('.'))
})

test.each([
  ['de-AT', '31.12.19, 09:05'],
  ['pt', '12.31.19, 9:05AM'],
  ['en-GB', '31.12.19, 09:05'],
  ['fr', '31.12.19 09:05'],
  ['tr', '31 12 19 09:05'],
  ['ru', '31.12.19, 9:05'],
])('a web view without formats of its own writes the date in %s as %s', (locale, text) => {
  expect(new DateTimeFormat(locale).format(time)).toBe(text)
})

test('a clock of 12 hours has no hour 0', () => {
  const format = new DateTimeFormat()
  expect(format.format(new Date(2020, 0, 1, 0, 0))).toBe('01.01.20, 12:00AM')
  expect(format.format(new Date(2020, 0, 1, 12, 30))).toBe('01.01.20, 12:30PM')
})

test.each<[locale: string, number: number, text: string]>([
  ['de', 1234567.5, '1.234.567,5'],
  ['ru', 1234567.5, '1 234 567,5'],
  ['en', 1234567.5, '1,234,567.5'],
  ['en', -1234, '-1,234'],
  ['es-MX', 999, '999'],
])('a web view without formats of its own writes a number in %s', (locale, number, text) => {
  expect(new NumberFormat(locale).format(number)).toBe(text)
})
