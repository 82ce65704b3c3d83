import { isObject } from '@framework/guards/isObject';
import { MissingData } from '@/state/query/answer';

type Answer = { data: unknown };

/** Data that is there, and the entries too if it is a list. */
type Whole<D> = D extends { edges: infer E } ? D & { edges: NonNullable<E> } : NonNullable<D>;

const isMissing = (value: unknown): boolean => value === null || value === undefined;

const isWhole = <A extends Answer>(answer: A): answer is A & { data: Whole<A['data']> } =>
  !isMissing(answer.data) &&
  !(isObject(answer.data) && 'edges' in answer.data && isMissing(answer.data.edges));

/**
 * Fails for an answer without data, or with a list that lacks its entries. Such an answer has a gap, and doesn't mean
 * that there is nothing.
 */
export async function requireData<A extends Answer>(pending: Promise<A>) {
  const answer = await pending;
  if (!isWhole(answer)) throw new MissingData();
  return answer;
}
