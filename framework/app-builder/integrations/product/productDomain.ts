import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { createEntryBehaviors } from '../domain/createEntryBehaviors';
import { defineDomain } from '../domain/defineDomain';
import type { InstanceArguments } from '../domain/domainActions';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import { type CategoryDataEntry, categoryBehaviors, createCategoryInitialState } from './categoryEntry';
import type { ProductImplementation } from './ProductImplementation';
import { createProductDataInitialState, type ProductDataEntry, productBehaviors } from './productEntry';

type Arguments = InstanceArguments<ProductImplementation>;

const action = createActionFactory(({ instanceId }: Arguments) => ({ instanceId }));

const actions = {
  addProductData: action(
    'product:instance:addProductData',
    ({ instance, instanceId }, productId: string) => ({ instance, instanceId, productId }),
  ),
  removeProductData: action('product:instance:removeProductData', ({ instanceId }, productId: string) => ({
    instanceId,
    productId,
  })),
  addCategory: action('product:instance:addCategoryData', ({ instance, instanceId }, categoryId: string) => ({
    categoryId,
    instance,
    instanceId,
  })),
  removeCategory: action('product:instance:removeCategoryData', ({ instanceId }, categoryId: string) => ({
    categoryId,
    instanceId,
  })),
};

export type ProductInstanceState = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly products: EntityState<ProductDataEntry>;
  readonly categories: EntityState<CategoryDataEntry>;
};

const instanceLens = createLens<ProductInstanceState>();

/** The products and categories that components have requested. */
export const {
  createEffect: createProductDomainEffect,
  createReducer: createProductDomainReducer,
  initialState: productDomainInitialState,
} = defineDomain({
  domainName: 'product',
  createInstanceInitialState: (args: Arguments): ProductInstanceState => ({
    instanceId: args.instanceId,
    implementationName: args.implementationName,
    actionCreators: bindActions(actions, args),
    products: EMPTY_ENTITY_STATE,
    categories: EMPTY_ENTITY_STATE,
  }),
  behaviors: [
    ...createEntryBehaviors({
      idField: 'productId',
      lens: instanceLens.extendWithPath('products'),
      add: actions.addProductData,
      remove: actions.removeProductData,
      createInitialState: createProductDataInitialState,
      behaviors: productBehaviors,
    }),
    ...createEntryBehaviors({
      idField: 'categoryId',
      lens: instanceLens.extendWithPath('categories'),
      add: actions.addCategory,
      remove: actions.removeCategory,
      createInitialState: createCategoryInitialState,
      behaviors: categoryBehaviors,
    }),
  ],
});
