import { crashReports } from '@/platform/kits/crashReports';

/** Digits only, and a plus sign if it stands first. */
export const formatPhoneNumber = (text: string) => text.replace(/(?!^\+)\D/g, '');

/** `mobile` is the number without its calling code. */
export function validateMobileNumber(
  mobile: string,
  country: { cca2: string; phoneNumberRegex: string },
): boolean {
  const isValid = new RegExp(country.phoneNumberRegex).test(mobile);
  crashReports.log(`Validating mobile number, country - ${country.cca2}, valid - ${isValid}`);
  return isValid;
}

export function validateOtp(code: string): boolean {
  crashReports.log('Validating OTP');
  return /^\d{6}$/.test(code);
}
