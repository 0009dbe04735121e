import {
  getAuth,
  getIdToken,
  onAuthStateChanged,
  PhoneAuthProvider,
  signInWithCredential,
  signInWithPhoneNumber,
  signOut,
} from '@react-native-firebase/auth';
import type { PhoneAuth } from './contract';

export const phoneAuth: PhoneAuth = {
  async startSignIn(fullNumber) {
    // Were this the number of the user whom Firebase remembers, whoever has entered it would need no code.
    await phoneAuth.signOut();
    const { verificationId } = await signInWithPhoneNumber(getAuth(), fullNumber);
    return { verificationId };
  },
  async signInWithCode(verificationId, code) {
    await signInWithCredential(getAuth(), PhoneAuthProvider.credential(verificationId, code));
  },
  async idToken() {
    const { currentUser } = getAuth();
    return currentUser && getIdToken(currentUser);
  },
  onUser: (listener) => onAuthStateChanged(getAuth(), listener),
  async signOut() {
    if (getAuth().currentUser) await signOut(getAuth());
  },
};
