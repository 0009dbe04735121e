import { KYC_VALIDATION_PATTERNS } from '@/constants/kyc';
import { crashReports } from '@/platform/kits/crashReports';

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

export const validatePanNumber = (text: string) => KYC_VALIDATION_PATTERNS.PAN_REGEX.test(text);

/** Whether a half-typed PAN holds only characters that its field takes. */
export const panCheck = (text: string) => !/\W/.test(text);

export const validateName = (text: string) => /^[A-Za-z\s]+$/.test(text);

export const validateUPI = (text: string) => KYC_VALIDATION_PATTERNS.UPI_REGEX.test(text);
