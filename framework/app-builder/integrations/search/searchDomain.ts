import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { createEntryBehaviors } from '../domain/createEntryBehaviors';
import { defineDomain } from '../domain/defineDomain';
import type { InstanceArguments } from '../domain/domainActions';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import {
  createInitialProductIndexState,
  productIndexBehaviors,
  type SearchProductIndexState,
} from './productIndexEntry';
import type { SearchImplementation } from './SearchImplementation';
import {
  createInitialComponentState,
  type SearchComponentState,
  searchComponentBehaviors,
} from './searchComponentEntry';

type Arguments = InstanceArguments<SearchImplementation>;

const action = createActionFactory(({ instanceId }: Arguments) => ({ instanceId }));

const actions = {
  addSearchComponent: action(
    'search:instance:addSearchComponent',
    ({ instance, instanceId }, componentId: string) => ({ componentId, instance, instanceId }),
  ),
  removeSearchComponent: action(
    'search:instance:removeSearchComponent',
    ({ instanceId }, componentId: string) => ({ componentId, instanceId }),
  ),
  addProductIndexData: action(
    'search:instance:addProductIndexData',
    ({ instance, instanceId }, productIndexId: string) => ({ instance, instanceId, productIndexId }),
  ),
  removeProductIndexData: action(
    'search:instance:removeProductIndexData',
    ({ instanceId }, productIndexId: string) => ({ instanceId, productIndexId }),
  ),
};

export type SearchInstanceState = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly searchComponents: EntityState<SearchComponentState>;
  readonly productIndices: EntityState<SearchProductIndexState>;
};

const instanceLens = createLens<SearchInstanceState>();

/** The search boxes and product indexes that components have requested. */
export const {
  createEffect: createSearchDomainEffect,
  createReducer: createSearchDomainReducer,
  initialState: searchDomainInitialState,
} = defineDomain({
  domainName: 'search',
  createInstanceInitialState: (args: Arguments): SearchInstanceState => ({
    instanceId: args.instanceId,
    implementationName: args.implementationName,
    actionCreators: bindActions(actions, args),
    searchComponents: EMPTY_ENTITY_STATE,
    productIndices: EMPTY_ENTITY_STATE,
  }),
  behaviors: [
    ...createEntryBehaviors({
      idField: 'productIndexId',
      lens: instanceLens.extendWithPath('productIndices'),
      add: actions.addProductIndexData,
      remove: actions.removeProductIndexData,
      createInitialState: createInitialProductIndexState,
      behaviors: productIndexBehaviors,
    }),
    ...createEntryBehaviors({
      idField: 'componentId',
      lens: instanceLens.extendWithPath('searchComponents'),
      add: actions.addSearchComponent,
      remove: actions.removeSearchComponent,
      createInitialState: createInitialComponentState,
      behaviors: searchComponentBehaviors,
    }),
  ],
});
