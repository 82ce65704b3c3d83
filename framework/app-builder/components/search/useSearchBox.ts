import { useSearchInstance } from '@framework/app-builder/integrations/search/searchHooks';

export type SearchBoxIds = { instanceId?: string; searchComponentId?: string };

/** Finds a search box by its id. Without an id, or with an empty one, it is the first box. */
export function useSearchBox({ instanceId, searchComponentId }: SearchBoxIds) {
  const instance = useSearchInstance(instanceId);
  return { searchBox: instance?.getSearchComponent(searchComponentId || undefined), instance };
}
