import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';

/** The SHA-256 digest of a text, in hexadecimal digits. */
export const sha256Hex = (text: string): Promise<string> =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, text);

/** A random identifier from the platform's secure source. */
export const randomUuid = (): string => randomUUID();
