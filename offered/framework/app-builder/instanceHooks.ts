import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { useContentInstance } from './domains/contentHooks';
import { useInstances } from './domains/store';

/* Hooks that return an instance of a domain, or a record in it. Without an id, they use the first one. */

type Options = { instanceId?: string };

export const useAccountDomainInstance = ({ instanceId }: Options) =>
  findRecord(useInstances('account'), instanceId);

export const useContentEntryData = ({ contentEntryId, instanceId }: Options & { contentEntryId?: string }) =>
  findRecord(useContentInstance(instanceId)?.contentEntries, contentEntryId);

export const useProductData = ({ instanceId, productId }: Options & { productId?: string }) =>
  findRecord(useInstance('product', instanceId)?.products, productId);

export const useCategoryData = ({ categoryId, instanceId }: Options & { categoryId?: string }) =>
  findRecord(useInstance('product', instanceId)?.categories, categoryId);

/** Returns the state of a search box. */
export const useSearchComponent = ({ componentId, instanceId }: Options & { componentId?: string }) =>
  findRecord(useInstance('search', instanceId)?.searchComponents, componentId);

export const useProductIndex = ({ instanceId, productIndexId }: Options & { productIndexId?: string }) =>
  findRecord(useInstance('search', instanceId)?.productIndices, productIndexId);
