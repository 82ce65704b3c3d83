import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import type { InstanceArguments } from '../domain/domainActions';
import { domainsInitialState } from './domains';

/** The implementation of an instance, stored for the instances that are configured after it. */
export type DomainResource = InstanceArguments<unknown>;

const noResources: EntityState<DomainResource> = EMPTY_ENTITY_STATE;

export const integrationDomainInitialState = {
  domains: domainsInitialState,
  domainResources: {
    account: noResources,
    analytics: noResources,
    product: noResources,
    review: noResources,
    search: noResources,
  },
  isReady: false,
};

export type IntegrationState = Readonly<typeof integrationDomainInitialState>;

export const createInitialGlobalState = () => ({ integrations: integrationDomainInitialState });
