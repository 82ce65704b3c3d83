import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import type { InstanceArguments } from '../domain/domainActions';
import { domainsInitialState } from './domains';

export type DomainResource = InstanceArguments<unknown>;

const noResources: EntityState<DomainResource> = EMPTY_ENTITY_STATE;

export const integrationDomainInitialState = {
  domains: domainsInitialState,
  /** The sources of configured instances, by domain. Instances that are configured later can use them. */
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
