export interface PhoneConfirmation {
  verificationId: string;
}

/**
 * Firebase phone authentication. It remembers its user until `signOut`, on iPhones even when the app is deleted and
 * installed again.
 */
export interface PhoneAuth {
  /** Signs the last user out, and has Firebase send a code to a number with its calling code. */
  startSignIn(fullNumber: string): Promise<PhoneConfirmation>;
  signInWithCode(verificationId: string, code: string): Promise<void>;
  /** Null while nobody is signed in. */
  idToken(): Promise<string | null>;
  /** Reports once soon after the call, and then at every change; Android may verify a number without its code. */
  onUser(listener: (user: { phoneNumber: string | null } | null) => void): () => void;
  /** Does nothing while nobody is signed in. */
  signOut(): Promise<void>;
}
