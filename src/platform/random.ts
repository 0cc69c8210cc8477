import * as Crypto from 'expo-crypto';

export const randomBytes = (length: number): Uint8Array => Crypto.getRandomBytes(length);

/** The phone's script engine has no `crypto`; without it libraries fall back to guessable numbers. */
if (typeof globalThis.crypto === 'undefined') {
  Object.defineProperty(globalThis, 'crypto', {
    configurable: true,
    value: {
      getRandomValues: Crypto.getRandomValues,
      randomUUID: Crypto.randomUUID,
      subtle: {
        digest: (algorithm: string, data: BufferSource) => Crypto.digest(algorithm as Crypto.CryptoDigestAlgorithm, data),
      },
    },
  });
}
