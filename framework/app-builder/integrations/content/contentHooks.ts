import type { EntityState } from '@framework/app-builder/store/entities';
import { useFacade, useInstances } from '../kit/domainHooks';
import { getDefaultedEntity } from '../kit/entityStates';
import { type Dispatch, dispatchers } from '../kit/recordActions';
import type { ContentInstanceState } from './contentDomain';
import type { ContentEntry } from './contentEntry';

type Id = string | null;

const createEntryFacade = (dispatch: Dispatch, { actionCreators, ...entry }: ContentEntry) => ({
  ...entry,
  ...dispatchers(dispatch, actionCreators),
});

const createInstanceFacade = (
  dispatch: Dispatch,
  { actionCreators, availableContent, contentEntries, instanceId }: ContentInstanceState,
) => ({
  instanceId,
  availableContent,
  ...dispatchers(dispatch, actionCreators),
  getContentEntry(contentEntryId?: Id) {
    const entry = getDefaultedEntity(contentEntryId)(contentEntries);
    return entry && createEntryFacade(dispatch, entry);
  },
});

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<ContentInstanceState>) => ({
  getContentInstance(instanceId?: Id) {
    const instance = getDefaultedEntity(instanceId)(instances);
    return instance && createInstanceFacade(dispatch, instance);
  },
});

export const useContent = () => useFacade('content', createDomainFacade);

export const useContentInstance = ({ instanceId }: { instanceId?: Id }) =>
  getDefaultedEntity(instanceId)(useInstances<ContentInstanceState>('content'));

export const useContentEntryData = ({
  contentEntryId,
  instanceId,
}: {
  contentEntryId?: Id;
  instanceId?: Id;
}) => getDefaultedEntity(contentEntryId)(useContentInstance({ instanceId })?.contentEntries);
