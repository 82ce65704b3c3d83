import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import type { Behavior } from '../domain/behavior';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import type { ContentImplementation } from './ContentImplementation';

type EntryArguments = { instanceId: string; contentEntryId: string; instance: ContentImplementation };

const action = createActionFactory(({ contentEntryId, instanceId }: EntryArguments) => ({
  contentEntryId,
  instanceId,
}));

const actions = {
  fetchSelectedContentResults: action('content:entry:fetchEntry', (entry) => [entry] as const),
};

/** Content that a component has requested. */
export type ContentEntry = {
  readonly contentEntryId: string;
  readonly actionCreators: BoundActions<typeof actions>;
  /** `contentInstanceId` is the id of this entry, not of the domain's instance. */
  readonly contentEntry: AsyncState<{ contentInstanceId: string; value: unknown } | undefined>;
};

export const createInitialContentEntryState = (entry: EntryArguments): ContentEntry => ({
  contentEntryId: entry.contentEntryId,
  actionCreators: bindActions(actions, entry),
  contentEntry: createIdleState(undefined),
});

const content = asyncValue({
  actionKey: 'content:entry.async',
  lens: createLens<ContentEntry>().extendWithPath('contentEntry'),
});

export const contentEntryBehaviors: readonly Behavior<ContentEntry>[] = [
  content.stateUpdates,
  content.fetchOn(actions.fetchSelectedContentResults, async ([{ contentEntryId, instance }]) => ({
    contentInstanceId: contentEntryId,
    value: await instance.fetchContentModelInstance(contentEntryId),
  })),
];
