import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { createDomainActionCreators, type Implementation, type InstanceConfig } from './domainActions';

/** The state of a commerce domain. `R` is the state of one of its instances. */
export type DomainState<R> = {
  readonly domainActionCreators: ReturnType<typeof createDomainActionCreators>;
  readonly instances: EntityState<R>;
  readonly configs: EntityState<InstanceConfig>;
  readonly implementations: EntityState<Implementation>;
};

export const createDomainInitialState = <R>(domainName: string): DomainState<R> => ({
  domainActionCreators: createDomainActionCreators({ domainName }),
  instances: EMPTY_ENTITY_STATE,
  configs: EMPTY_ENTITY_STATE,
  implementations: EMPTY_ENTITY_STATE,
});
