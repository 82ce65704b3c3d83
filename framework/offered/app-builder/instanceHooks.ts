import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord, type OptionalId } from '@framework/app-builder/store/records';
import { useContentInstance } from './domains/contentHooks';
import { useInstances } from './domains/store';

/* Hooks that return an instance of a domain, or a record in it. Without an id, they use the first one. */

type Options = { instanceId?: OptionalId };

export const useAccountDomainInstance = ({ instanceId }: Options) =>
  findRecord(useInstances('account'), instanceId);

export const useContentEntryData = ({
  contentEntryId,
  instanceId,
}: Options & { contentEntryId?: OptionalId }) =>
  findRecord(useContentInstance(instanceId)?.contentEntries, contentEntryId);

export const useProductData = ({ instanceId, productId }: Options & { productId?: OptionalId }) =>
  findRecord(useInstance('product', instanceId)?.products, productId);

export const useCategoryData = ({ categoryId, instanceId }: Options & { categoryId?: OptionalId }) =>
  findRecord(useInstance('product', instanceId)?.categories, categoryId);

/** Returns the state of a search box. */
export const useSearchComponent = ({ componentId, instanceId }: Options & { componentId?: OptionalId }) =>
  findRecord(useInstance('search', instanceId)?.searchComponents, componentId);

export const useProductIndex = ({ instanceId, productIndexId }: Options & { productIndexId?: OptionalId }) =>
  findRecord(useInstance('search', instanceId)?.productIndices, productIndexId);
