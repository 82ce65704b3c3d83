import { useSearch } from '@framework/app-builder/integrations/search/searchHooks';

export type SearchSelection = { instanceId?: string; searchComponentId?: string };

/** A search box of the search domain. An id that came to nothing is none, and means the first one. */
export function useSearchComponent({ instanceId, searchComponentId }: SearchSelection) {
  const instance = useSearch().getSearchInstance(instanceId);
  return { component: instance?.getSearchComponent(searchComponentId || undefined), instance };
}
