/** The judging of phone numbers, under the name that plug-ins know. The shop's core needs it too. */
export { getRegionPrefix, isValidNumberForRegion, ValidatePhoneNumber } from '../core/phone_number.ts'
