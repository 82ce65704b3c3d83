import type { AnalyticsInstanceState } from '@framework/app-builder/integrations/analytics/analyticsDomain';
import { facadeGetter, useFacade } from '@framework/app-builder/integrations/domain/domainHooks';
import { type Dispatch, dispatchers } from '@framework/app-builder/integrations/domain/recordActions';
import { type EntityState, selectAllEntities } from '@framework/app-builder/store/entities';

type Instances = EntityState<AnalyticsInstanceState>;

const createInstanceFacade = (
  dispatch: Dispatch,
  { actionCreators, instanceId }: AnalyticsInstanceState,
) => ({
  id: instanceId,
  ...dispatchers(dispatch, actionCreators),
});

const createDomainFacade = (dispatch: Dispatch, instances: Instances) => ({
  getAnalyticsInstance: facadeGetter(instances, (instance) => createInstanceFacade(dispatch, instance)),
});

const createFacadeOfAll = (dispatch: Dispatch, instances: Instances) => ({
  getAnalyticsInstances: () =>
    selectAllEntities(instances).map((instance) => createInstanceFacade(dispatch, instance)),
});

/** Provides a function that finds an analytics service by its id, to report events to it. */
export const useAnalyticsInstance = () => useFacade('analytics', createDomainFacade);

/** Provides a function that lists all analytics services, to report events to them. */
export const useAnalyticsInstances = () => useFacade('analytics', createFacadeOfAll);
