import { type EntityState, selectAllEntities } from '@framework/app-builder/store/entities';
import { useFacade } from '../kit/domainHooks';
import { getDefaultedEntity } from '../kit/entityStates';
import { type Dispatch, dispatchers } from '../kit/recordActions';
import type { AnalyticsInstanceState } from './analyticsDomain';

type Instances = EntityState<AnalyticsInstanceState>;

const createInstanceFacade = (
  dispatch: Dispatch,
  { actionCreators, instanceId }: AnalyticsInstanceState,
) => ({
  id: instanceId,
  ...dispatchers(dispatch, actionCreators),
});

const createFacade = (dispatch: Dispatch, instances: Instances) => ({
  getAnalyticsInstance(instanceId?: string | null) {
    const instance = getDefaultedEntity(instanceId)(instances);
    return instance && createInstanceFacade(dispatch, instance);
  },
});

const createFacadeOfAll = (dispatch: Dispatch, instances: Instances) => ({
  getAnalyticsInstances: () =>
    selectAllEntities(instances).map((instance) => createInstanceFacade(dispatch, instance)),
});

export const useAnalyticsInstance = () => useFacade('analytics', createFacade);

export const useAnalyticsInstances = () => useFacade('analytics', createFacadeOfAll);
