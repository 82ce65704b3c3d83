import { type EntityState, selectAllEntities } from '@framework/app-builder/store/entities';
import { STATIC_CATEGORY_ID } from '@framework/commerce-integration/product/normalizeCategory';
import { facadeGetter, type OptionalId, useFacade, useInstance } from '../domain/domainHooks';
import { getDefaultedEntity } from '../domain/entityStates';
import { type Dispatch, dispatchers } from '../domain/recordActions';
import type { CategoryDataEntry } from './categoryEntry';
import type { ProductInstanceState } from './productDomain';
import type { ProductDataEntry } from './productEntry';

const createProductFacade = (
  dispatch: Dispatch,
  { actionCreators, options, ...product }: ProductDataEntry,
) => ({
  ...product,
  options: selectAllEntities(options),
  ...dispatchers(dispatch, actionCreators),
});

const createCategoryFacade = (dispatch: Dispatch, { actionCreators, ...category }: CategoryDataEntry) => ({
  ...category,
  ...dispatchers(dispatch, actionCreators),
});

function createInstanceFacade(
  dispatch: Dispatch,
  { actionCreators, categories, instanceId, products }: ProductInstanceState,
) {
  const { addCategory, addProductData, removeCategory, removeProductData } = dispatchers(
    dispatch,
    actionCreators,
  );
  const getCategoryData = facadeGetter(categories, (category) => createCategoryFacade(dispatch, category));
  return {
    instanceId,
    addProductData,
    removeProductData,
    getProductData: facadeGetter(products, (product) => createProductFacade(dispatch, product)),
    /** Without an id, this function and the next two use the whole catalog. */
    getCategoryData: (categoryId?: OptionalId) => getCategoryData(categoryId ?? STATIC_CATEGORY_ID.root),
    addCategory: (categoryId?: OptionalId) => addCategory(categoryId ?? STATIC_CATEGORY_ID.root),
    removeCategory: (categoryId?: OptionalId) => removeCategory(categoryId ?? STATIC_CATEGORY_ID.root),
  };
}

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<ProductInstanceState>) => ({
  getProductInstance: facadeGetter(instances, (instance) => createInstanceFacade(dispatch, instance)),
});

export const useProduct = () => useFacade('product', createDomainFacade);

export const useProductInstance = ({ instanceId }: { instanceId?: OptionalId }) =>
  useInstance<ProductInstanceState>('product', instanceId);

export const useProductData = ({
  instanceId,
  productId,
}: {
  instanceId?: OptionalId;
  productId?: OptionalId;
}) => getDefaultedEntity(productId)(useProductInstance({ instanceId })?.products);
