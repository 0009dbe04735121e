import { countries } from './countries';
import { formatPhoneNumber, validateMobileNumber, validateOtp } from './fieldRules';

test.each([
  ['IN', '9876543210', true],
  ['IN', '1876543210', true],
  ['IN', '5876543210', false],
  ['IN', '987654321', false],
  ['IN', '+919876543', false],
  ['SA', '112345678', true],
  ['SA', '122345678', false],
])('in %s, %s is valid: %s', (code, mobile, isValid) => {
  const country = countries.find(({ cca2 }) => cca2 === code)!;
  expect(validateMobileNumber(mobile, country)).toBe(isValid);
});

test('what isn’t a number’s own is dropped as it is typed', () =>
  expect(formatPhoneNumber('++91 98-76+5')).toBe('+9198765'));

test('a code has six digits', () =>
  expect(['000000', '12345', '1234567', '12a456', '123456\n'].filter(validateOtp)).toEqual(['000000']));
