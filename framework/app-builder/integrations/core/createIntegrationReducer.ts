import { matches } from '@framework/app-builder/store/actions';
import { createEntityAdaptor } from '@framework/app-builder/store/entities';
import type { Lens } from '@framework/app-builder/store/lenses';
import { type ActionReducer, combineActionReducers, on } from '@framework/app-builder/store/reducers';
import { createDomainInternalActionCreators } from '../domain/domainActions';
import { createIntegrationDomainStateManagers } from './domains';
import { integrationActionCreators } from './integrationActions';
import type { DomainResource, IntegrationState } from './integrationState';

/** Stores the sources of a domain's instances, so that instances configured later can use them. */
const createDomainResourceReducer = <S>(
  domainName: keyof IntegrationState['domainResources'],
  lens: Lens<S, IntegrationState>,
): ActionReducer<S> => {
  const { setInstance } = createDomainInternalActionCreators({ domainName });
  const { setOne } = createEntityAdaptor({
    idSelector: ({ instanceId }: DomainResource) => instanceId,
    lens: lens.extendWithPath('domainResources', domainName),
  }).lensedReducers;
  return on(matches(setInstance), ({ payload }) => setOne(payload));
};

/** Creates the reducer for the commerce domains in a page's store. */
export const createIntegrationReducer = <S>({
  lens,
}: {
  lens: Lens<S, IntegrationState>;
}): ActionReducer<S> =>
  combineActionReducers(
    on(matches(integrationActionCreators.readyForRegistration), () =>
      lens.extendWithPath('isReady').set(true),
    ),
    ...Object.values(createIntegrationDomainStateManagers({ lens })).map(({ reducer }) => reducer),
    createDomainResourceReducer('account', lens),
    createDomainResourceReducer('analytics', lens),
    createDomainResourceReducer('product', lens),
    createDomainResourceReducer('review', lens),
    createDomainResourceReducer('search', lens),
  );
