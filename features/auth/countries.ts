export const OtpProviderConstants = { FIREBASE: 'Firebase' } as const;

export interface Country {
  name: string;
  flag: string;
  callingCode: string;
  /** For the number without its calling code. A text, as it travels in route parameters. */
  phoneNumberRegex: string;
  cca2: string;
  /** Who sends and checks the code: Firebase, or for any other value our back end. */
  otp_provider: string;
  active: boolean;
  isDefault: boolean;
}

export const defaultCountry: Country = {
  name: 'India',
  flag: '🇮🇳',
  callingCode: '+91',
  phoneNumberRegex: /^[16789]\d{9}$/.source,
  cca2: 'IN',
  otp_provider: 'default',
  active: true,
  isDefault: true,
};

const abroad = (name: string, flag: string, callingCode: string, pattern: RegExp, cca2: string): Country => ({
  name,
  flag,
  callingCode,
  phoneNumberRegex: pattern.source,
  cca2,
  otp_provider: OtpProviderConstants.FIREBASE,
  active: true,
  isDefault: false,
});

export const countries: readonly Country[] = [
  defaultCountry,
  { ...abroad('United States', '🇺🇸', '+1', /^[2-9]\d{2}[2-9]\d{2}\d{4}$/, 'US'), active: false },
  abroad('Saudi Arabia', '🇸🇦', '+966', /^(5\d{8}|11\d{7})$/, 'SA'),
  abroad('Nepal', '🇳🇵', '+977', /^9[78]\d{8}$/, 'NP'),
  abroad('Bangladesh', '🇧🇩', '+880', /^[15-9]\d{8}$/, 'BD'),
  abroad('Bahrain', '🇧🇭', '+973', /^[3679]\d{7}$/, 'BH'),
  abroad('Qatar', '🇶🇦', '+974', /^[35679]\d{7}$/, 'QA'),
  abroad('Oman', '🇴🇲', '+968', /^[79]\d{7}$/, 'OM'),
  abroad('UAE', '🇦🇪', '+971', /^[56]\d{7}$/, 'AE'),
  abroad('Kuwait', '🇰🇼', '+965', /^[5679]\d{7}$/, 'KW'),
  abroad('Sri Lanka', '🇱🇰', '+94', /^[79]\d{7}$/, 'LK'),
  abroad('Malaysia', '🇲🇾', '+60', /^[1]\d{8}$/, 'MY'),
];

export const usesFirebase = (country: Country) => country.otp_provider === OtpProviderConstants.FIREBASE;

export interface PhoneNumber {
  /** As typed, without the calling code. */
  mobile: string;
  selectedCountry: Country;
}

export const fullNumberOf = ({ mobile, selectedCountry }: PhoneNumber) =>
  selectedCountry.callingCode + mobile;
