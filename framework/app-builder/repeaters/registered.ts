import { SerializableRepeater } from './SerializableRepeater';

/** The components of this folder that pages can name. */
export const repeaters = { SerializableRepeater };
