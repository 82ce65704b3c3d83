import type { ValueOf } from './createEnum';

/** The regions of the shop. "WW" is the US, whose shop also serves the rest of the world. */
export const REGION = { WW: 'US', CA: 'CA', EU: 'EU', UK: 'GB', JP: 'JP' } as const;
export type REGION = ValueOf<typeof REGION>;
