import type { EntityState } from '@framework/app-builder/store/entities';
import { facadeGetter, useFacade } from '../domain/domainHooks';
import { type Dispatch, dispatchers } from '../domain/recordActions';
import type { ContentInstanceState } from './contentDomain';
import type { ContentEntry } from './contentEntry';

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
  getContentEntry: facadeGetter(contentEntries, (entry) => createEntryFacade(dispatch, entry)),
});

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<ContentInstanceState>) => ({
  getContentInstance: facadeGetter(instances, (instance) => createInstanceFacade(dispatch, instance)),
});

export const useContent = () => useFacade('content', createDomainFacade);
