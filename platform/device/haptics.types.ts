/**
 * A new kind also needs an entry in Android's `feedback` map.
 */
export type HapticKind = 'success' | 'error';
