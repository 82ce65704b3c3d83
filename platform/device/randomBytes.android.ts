/*
 * Fills a new array of the given length through `expo-crypto`.
 */
import { getRandomValues } from 'expo-crypto';

export const getRandomBytes = (length: number): Uint8Array => getRandomValues(new Uint8Array(length));
