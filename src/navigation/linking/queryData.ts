import { g } from '@/core/guards/g';

export type QueryData = Record<string, string | number | boolean | null | undefined>;

const isRecord = g.object();
const isQueryValue = g.maybe((value): value is string | number | boolean =>
  ['string', 'number', 'boolean'].includes(typeof value),
);

/** The parameters that a path's query can carry; nothing when there are none. */
export function toQueryData(params: unknown): QueryData | undefined {
  if (!isRecord(params)) return undefined;
  const entries = Object.entries(params).filter(([, value]) => isQueryValue(value));
  return entries.length > 0 ? Object.fromEntries(entries) : undefined;
}
