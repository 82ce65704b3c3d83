import { isOk } from '@framework/results/results';
import { outputToString } from '../pipes/outputToString';
import { evaluate } from '../resolve/evaluate';
import { getPaths } from '../resolve/getPaths';
import { isExpression } from '../resolve/isToken';
import type { ResolverContext } from '../resolve/readData';
import { useExpressionData } from './context';

type Entries = Readonly<Record<string, unknown>>;

/**
 * Converts a value in a record that is sent to a service. A missing value is sent as the word "null" or "undefined".
 */
const toText = (value: unknown): string =>
  value === null || value === undefined ? String(value) : outputToString(value);

function resolveEntry(entry: unknown, context: ResolverContext): unknown {
  if (!isExpression(entry)) return entry;
  const value = evaluate(entry, context);
  return isOk(value) ? toText(value.ok) : undefined;
}

/** Replaces each expression in a record by its value as text, or by undefined if it fails. */
export function useParseDqlRecord(record: Entries | undefined): Entries | undefined {
  const context = useExpressionData(
    Object.values(record ?? {})
      .filter(isExpression)
      .flatMap(getPaths),
  );
  return (
    record &&
    Object.fromEntries(Object.entries(record).map(([key, entry]) => [key, resolveEntry(entry, context)]))
  );
}
