import { ok } from '@framework/results/results';
import type { IntegrationStore } from './initializeStore';

/** Adds the shared variables. They overwrite variables of the same name. */
export const withAccessScopes =
  ({ state }: IntegrationStore) =>
  async <V extends object>(variables: V) =>
    ok({ ...variables, ...state.accessScopes });
