import { ofType } from '@framework/app-builder/store/actions';
import { combineEffects, type StoreEffect } from '@framework/app-builder/store/effects';
import type { Lens } from '@framework/app-builder/store/lenses';
import { concatMap, map, of, withLatestFrom } from 'rxjs';
import { createIntegrationDomainStateManagers } from './domains';
import { integrationActionCreators } from './integrationActions';
import type { IntegrationState } from './integrationState';

const { clearAllInstances, readyForRegistration, setImplementation } = integrationActionCreators;

/** Creates the effect that passes commerce implementations on to their domains, and clears all instances. */
export const createIntegrationEffect = <S>({ lens }: { lens: Lens<S, IntegrationState> }): StoreEffect<S> => {
  const domainsOf = (state: S) => Object.entries(lens.get(state)?.domains ?? {});

  const forwardImplementations: StoreEffect<S> = (action$, state$) =>
    action$.pipe(
      ofType(setImplementation),
      withLatestFrom(state$.pipe(map(domainsOf))),
      concatMap(([{ payload }, domains]) =>
        payload.domains.flatMap((name) =>
          domains
            .filter(([domainName]) => domainName === name)
            .map(([, { domainActionCreators }]) => domainActionCreators.setImplementation.create(payload)),
        ),
      ),
    );

  const clearInstances: StoreEffect<S> = (action$, state$) =>
    action$.pipe(
      ofType(clearAllInstances),
      withLatestFrom(state$.pipe(map(domainsOf))),
      concatMap(([, domains]) =>
        domains.flatMap(([, { domainActionCreators, instances }]) =>
          instances.ids.map((id) => domainActionCreators.removeInstance.create(id)),
        ),
      ),
    );

  return combineEffects(
    forwardImplementations,
    ...Object.values(createIntegrationDomainStateManagers({ lens })).map(({ effect }) => effect),
    clearInstances,
    // Must be the last effect, so that all others receive the action.
    () => of(readyForRegistration.create()),
  );
};
