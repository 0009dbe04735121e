import { listens, recorded } from '../recorded';
import type { PhoneAuth } from './contract';

const refuse = () => Promise.reject(new Error('Firebase phone authentication needs a phone'));

export const phoneAuth = recorded<PhoneAuth>('phoneAuth', {
  startSignIn: refuse,
  signInWithCode: refuse,
  idToken: async () => null,
  onUser: listens,
  signOut: async () => {},
});
