import { isObject } from '@framework/guards/isObject';
import { MissingDataError } from '@/state/query/queryResponse';

type Response = { data: unknown };

/** Non-null data, including the entries if it is a list. */
type Complete<D> = D extends { edges: infer E } ? D & { edges: NonNullable<E> } : NonNullable<D>;

const isMissing = (value: unknown): boolean => value === null || value === undefined;

const isComplete = <A extends Response>(response: A): response is A & { data: Complete<A['data']> } =>
  !isMissing(response.data) &&
  !(isObject(response.data) && 'edges' in response.data && isMissing(response.data.edges));

/**
 * Throws for a response without data, or with a list that lacks its entries. Such a response is incomplete, and doesn't
 * mean that there is no data.
 */
export async function requireData<A extends Response>(pending: Promise<A>) {
  const response = await pending;
  if (!isComplete(response)) throw new MissingDataError();
  return response;
}
