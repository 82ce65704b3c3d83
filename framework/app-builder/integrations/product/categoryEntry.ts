import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import type { Behavior } from '../domain/behavior';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import type { Category, CategoryQuery, ProductImplementation } from './ProductImplementation';

type CategoryArguments = { instanceId: string; categoryId: string; instance: ProductImplementation };

const action = createActionFactory(({ categoryId, instanceId }: CategoryArguments) => ({
  categoryId,
  instanceId,
}));

const actions = {
  fetchCategory: action(
    'product:category:fetchCategory',
    (category, query?: CategoryQuery) => [{ ...category, query }] as const,
  ),
};

/** A category that a component has requested. */
export type CategoryDataEntry = {
  readonly categoryId: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly category: AsyncState<Category | undefined>;
};

export const createCategoryInitialState = (category: CategoryArguments): CategoryDataEntry => ({
  categoryId: category.categoryId,
  actionCreators: bindActions(actions, category),
  category: createIdleState(undefined),
});

const category = asyncValue({
  actionKey: 'product:categoryData:category.async',
  lens: createLens<CategoryDataEntry>().extendWithPath('category'),
});

export const categoryBehaviors: readonly Behavior<CategoryDataEntry>[] = [
  category.stateUpdates,
  category.fetchOn(actions.fetchCategory, ([{ categoryId, instance, query }]) =>
    instance.fetchCategory({ id: categoryId, query }),
  ),
];
