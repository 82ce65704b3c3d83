import type { AccountInstanceState } from '@framework/app-builder/integrations/account/accountDomain';
import type { CartInstanceState } from '@framework/app-builder/integrations/cart/cartDomain';
import type { ContentInstanceState } from '@framework/app-builder/integrations/content/contentDomain';
import { type OptionalId, useInstance } from '@framework/app-builder/integrations/domain/domainHooks';
import { getDefaultedEntity } from '@framework/app-builder/integrations/domain/entityStates';
import { useProductInstance } from '@framework/app-builder/integrations/product/productHooks';
import type { SearchInstanceState } from '@framework/app-builder/integrations/search/searchDomain';

/* Hooks that return the state of a domain's instance, or of a record in it. Without an id, they use the first one. */

type Options = { instanceId?: OptionalId };

export const useAccountDomainInstance = ({ instanceId }: Options) =>
  useInstance<AccountInstanceState>('account', instanceId);

export const useCartInstance = ({ instanceId }: Options) =>
  useInstance<CartInstanceState>('cart', instanceId);

export const useContentInstance = ({ instanceId }: Options) =>
  useInstance<ContentInstanceState>('content', instanceId);

export const useContentEntryData = ({
  contentEntryId,
  instanceId,
}: Options & { contentEntryId?: OptionalId }) =>
  getDefaultedEntity(contentEntryId)(useContentInstance({ instanceId })?.contentEntries);

export const useCategoryData = ({ categoryId, instanceId }: Options & { categoryId?: OptionalId }) =>
  getDefaultedEntity(categoryId)(useProductInstance({ instanceId })?.categories);

export const useSearchInstance = ({ instanceId }: Options) =>
  useInstance<SearchInstanceState>('search', instanceId);

/** Returns the state of a search box. */
export const useSearchComponent = ({ componentId, instanceId }: Options & { componentId?: OptionalId }) =>
  getDefaultedEntity(componentId)(useSearchInstance({ instanceId })?.searchComponents);

export const useProductIndex = ({ instanceId, productIndexId }: Options & { productIndexId?: OptionalId }) =>
  getDefaultedEntity(productIndexId)(useSearchInstance({ instanceId })?.productIndices);
