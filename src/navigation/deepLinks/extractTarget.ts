import { decodeSegment } from '@/navigation/linking/pathText';

/** Reads the app path from a web link's "target" parameter, which may be encoded up to three times. */
export const extractTarget = (value?: string): string | undefined =>
  value ? decodeSegment(decodeSegment(value)).replace(/^\//, '') : undefined;
