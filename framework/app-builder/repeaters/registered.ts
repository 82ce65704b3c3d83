import { SerializableRepeater } from './SerializableRepeater';

/** The components of this folder, by the names that pages use. */
export const repeaters = { SerializableRepeater };
