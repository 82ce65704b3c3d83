import { decodeSegment } from '@/navigation/linking/pathText';

/** The app path in a web link's "target" parameter, which arrives encoded up to three times over. */
export const extractTarget = (value?: string): string | undefined =>
  value ? decodeSegment(decodeSegment(value)).replace(/^\//, '') : undefined;
