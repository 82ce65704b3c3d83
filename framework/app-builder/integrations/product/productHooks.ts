import { type EntityState, selectAllEntities } from '@framework/app-builder/store/entities';
import { STATIC_CATEGORY_ID } from '@framework/commerce-integration/product/normalizeCategory';
import { useFacade, useInstances } from '../kit/domainHooks';
import { getDefaultedEntity } from '../kit/entityStates';
import { type Dispatch, dispatchers } from '../kit/recordActions';
import type { CategoryDataEntry } from './categoryEntry';
import type { ProductInstanceState } from './productDomain';
import type { ProductDataEntry } from './productEntry';

type Id = string | null;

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
  return {
    instanceId,
    addProductData,
    removeProductData,
    getProductData(productId?: Id) {
      const product = getDefaultedEntity(productId)(products);
      return product && createProductFacade(dispatch, product);
    },
    /** Without an id this and the next two mean the whole catalogue. */
    getCategoryData(categoryId?: Id) {
      const category = getDefaultedEntity(categoryId ?? STATIC_CATEGORY_ID.root)(categories);
      return category && createCategoryFacade(dispatch, category);
    },
    addCategory: (categoryId?: Id) => addCategory(categoryId ?? STATIC_CATEGORY_ID.root),
    removeCategory: (categoryId?: Id) => removeCategory(categoryId ?? STATIC_CATEGORY_ID.root),
  };
}

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<ProductInstanceState>) => ({
  getProductInstance(instanceId?: Id) {
    const instance = getDefaultedEntity(instanceId)(instances);
    return instance && createInstanceFacade(dispatch, instance);
  },
});

export const useProduct = () => useFacade('product', createDomainFacade);

export const useProductInstance = ({ instanceId }: { instanceId?: Id }) =>
  getDefaultedEntity(instanceId)(useInstances<ProductInstanceState>('product'));

export const useProductData = ({ instanceId, productId }: { instanceId?: Id; productId?: Id }) =>
  getDefaultedEntity(productId)(useProductInstance({ instanceId })?.products);

export const useCategoryData = ({ categoryId, instanceId }: { categoryId?: Id; instanceId?: Id }) =>
  getDefaultedEntity(categoryId)(useProductInstance({ instanceId })?.categories);
