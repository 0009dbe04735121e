import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import type { Cryptography } from './contract';

export const crypto: Cryptography = {
  randomUuid: randomUUID,
  sha256: (text) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text),
};
