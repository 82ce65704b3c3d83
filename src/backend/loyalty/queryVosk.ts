import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import { type RequestOptions, requestVosk } from '@/backend/client/requestVosk';
import { MissingDataError } from '@/state/query/queryResponse';

/**
 * Loads a part of a response for `defineQuery`, which caches only that part. The variables are returned for its
 * breadcrumbs.
 */
export async function queryVosk<Response, Variables, Part>(
  document: TypedDocument<Response, Variables>,
  variables: NoInfer<Variables>,
  getPart: (response: Response) => Part,
  options?: RequestOptions,
) {
  const response = await requestVosk<Response, object, never>(
    document as string,
    variables as object,
    options,
  );
  return { data: response && getPart(response), variables };
}

type List = { edges: readonly unknown[] | null };
type Loaded<L extends List> = L & { edges: NonNullable<L['edges']> };

const isLoaded = <L extends List>(list: L | null | undefined): list is Loaded<L> => Boolean(list?.edges);

/**
 * Loads a page of a list for `definePagedQuery`. Throws if the response lacks the list or its entries: it is then
 * incomplete, and doesn't mean that the list is empty.
 */
export async function queryVoskList<Response, Variables, L extends List>(
  document: TypedDocument<Response, Variables>,
  variables: NoInfer<Variables>,
  getList: (response: Response) => L | null | undefined,
  options?: RequestOptions,
) {
  const { data, ...request } = await queryVosk(document, variables, getList, options);
  if (!isLoaded(data)) throw new MissingDataError();
  return { ...request, data };
}
