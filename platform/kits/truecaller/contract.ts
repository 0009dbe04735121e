export interface TruecallerSettings {
  clientId: string;
  buttonColor: string;
  buttonTextColor: string;
  buttonShape: string;
  buttonText: string;
  footerButton: string;
  consentHeading: string;
}

export interface TruecallerGrant {
  authorizationCode: string;
  codeVerifier: string;
}

export interface Truecaller {
  /** Answers why the SDK can't start, or null once it has. */
  initialize(settings: TruecallerSettings): Promise<string | null>;
  isUsable(): Promise<boolean>;
  /** Shows the consent sheet; what comes of it goes to `onOutcome`. */
  requestAuthorizationCode(): Promise<void>;
  /** Leaving the sheet is an error too. */
  onOutcome(listener: (outcome: TruecallerGrant | { error: string }) => void): () => void;
}
