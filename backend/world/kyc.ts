/** The identity check. */
export interface Kyc {
  /** "v1" asks for name and PAN on the earnings screen, "v2" for PAN and UPI address on a screen of its own. */
  version: 'v1' | 'v2';
  isVerified: boolean;
  retriesLeft: number;
  /** The tax card on record. */
  pan: { pan_number: string; name: string; is_editable: boolean } | null;
}

/** The only number that passes. */
export const PAN = 'ABCDE1234F';

/** Addresses with one of these endings exist. */
export const vpaProviders = ['@abcbank', '@quickpay', '@metro', '@upi'];

export const vpaExists = (vpa: unknown): vpa is string =>
  typeof vpa === 'string' &&
  /^[\w.-]+@\w+$/.test(vpa) &&
  vpaProviders.some((provider) => vpa.endsWith(provider));

/** Uses up an attempt. Null: passed. Otherwise why not. */
export function checkIdentity(kyc: Kyc, name: string, pan: unknown, vpa?: unknown) {
  const refusal = (message: string, description: string) => ({
    message,
    description,
    remaining_retries: kyc.retriesLeft,
  });
  if (kyc.retriesLeft <= 0) return refusal('No attempts left', 'Please try again tomorrow.');
  kyc.retriesLeft--;
  if (pan !== PAN) return refusal('Verification failed', 'The name on your PAN card does not match.');
  if (vpa !== undefined && !vpaExists(vpa))
    return refusal('Verification failed', 'This UPI ID belongs to somebody else.');

  Object.assign(kyc, {
    isVerified: true,
    retriesLeft: 2,
    pan: { pan_number: PAN, name, is_editable: false },
  });
  return null;
}

export const newKyc = (kyc: Partial<Kyc> = {}): Kyc => ({
  version: 'v1',
  isVerified: false,
  retriesLeft: 2,
  pan: null,
  ...kyc,
});

export const passedKyc = (name: string): Kyc =>
  newKyc({ isVerified: true, pan: { pan_number: PAN, name, is_editable: false } });

const notes = [
  { icon: 'ShieldCheck', color: '#33BF30', message: 'Your details stay between you and us' },
  { icon: 'Lightning', color: '#FF9E44', message: 'Takes less than a minute' },
];

/** The card on the earnings screen. */
export const kycCard = ({ isVerified, retriesLeft }: Kyc) =>
  isVerified
    ? null
    : {
        title: 'Verify your KYC',
        description: 'To withdraw your earnings',
        cta: { title: 'Verify', disabled: retriesLeft <= 0 },
        helper_section: {
          data:
            retriesLeft > 0
              ? notes
              : [{ icon: 'Info', color: '#FF9499', message: 'No attempts left. Please try again tomorrow.' }],
        },
        ...(retriesLeft <= 0 && { reason: 'No attempts left' }),
      };
