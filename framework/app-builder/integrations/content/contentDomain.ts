import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import { createEntryBehaviors } from '../domain/createEntryBehaviors';
import { defineDomain } from '../domain/defineDomain';
import type { InstanceArguments } from '../domain/domainActions';
import { toEntityState } from '../domain/entityStates';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import type { ContentImplementation, ContentModel } from './ContentImplementation';
import { type ContentEntry, contentEntryBehaviors, createInitialContentEntryState } from './contentEntry';

type Arguments = InstanceArguments<ContentImplementation>;

const action = createActionFactory(({ instanceId }: Arguments) => ({ instanceId }));

const actions = {
  addContentEntry: action(
    'content:instance:addContentEntry',
    ({ instance, instanceId }, contentEntryId: string) => ({ contentEntryId, instance, instanceId }),
  ),
  removeContentEntry: action(
    'content:instance:removeContentEntry',
    ({ instanceId }, contentEntryId: string) => ({ contentEntryId, instanceId }),
  ),
  /** Announces a request for the editors' content, but fetches nothing. `fetchAvailableContentResults` does. */
  fetchContentAvailable: action('content:instance:fetchContentAvailable', ({ instance, instanceId }) => ({
    instance,
    instanceId,
  })),
  fetchAvailableContentResults: action(
    'content:available:fetchAvailableContent',
    (content, input: object = {}) => [{ ...content, input }] as const,
  ),
};

export type ContentInstanceState = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly contentEntries: EntityState<ContentEntry>;
  readonly availableContent: AsyncState<EntityState<ContentModel>>;
};

const instanceLens = createLens<ContentInstanceState>();

const availableContent = asyncValue({
  actionKey: 'content:available.async',
  lens: instanceLens.extendWithPath('availableContent'),
});

/** The available content of the shop's editors, and the content that components have requested. */
export const {
  createEffect: createContentDomainEffect,
  createReducer: createContentDomainReducer,
  initialState: contentDomainInitialState,
} = defineDomain({
  domainName: 'content',
  createInstanceInitialState: (args: Arguments): ContentInstanceState => ({
    instanceId: args.instanceId,
    implementationName: args.implementationName,
    actionCreators: bindActions(actions, args),
    contentEntries: EMPTY_ENTITY_STATE,
    availableContent: createIdleState(EMPTY_ENTITY_STATE),
  }),
  behaviors: [
    availableContent.stateUpdates,
    availableContent.fetchOn(actions.fetchAvailableContentResults, async ([{ input, instance: source }]) =>
      toEntityState(await source.fetchAvailableContentModels(input)),
    ),
    ...createEntryBehaviors({
      idField: 'contentEntryId',
      lens: instanceLens.extendWithPath('contentEntries'),
      add: actions.addContentEntry,
      remove: actions.removeContentEntry,
      createInitialState: createInitialContentEntryState,
      behaviors: contentEntryBehaviors,
    }),
  ],
});
