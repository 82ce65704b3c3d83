import { findRecord } from '@framework/app-builder/integrations/records';
import { useInstance } from '@framework/app-builder/store/hooks';

export type SearchBoxIds = { instanceId?: string; searchComponentId?: string };

/** Finds a search box by its id. Without an id, or with an empty one, it is the first box. */
export const useSearchBox = ({ instanceId, searchComponentId }: SearchBoxIds) =>
  findRecord(useInstance('search', instanceId)?.searchComponents, searchComponentId || undefined);
