import { SerializableRepeater } from './SerializableRepeater';

/** What pages may name of this folder. */
export const repeaters = { SerializableRepeater };
