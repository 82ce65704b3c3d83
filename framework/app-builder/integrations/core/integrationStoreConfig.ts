import { createLens } from '@framework/app-builder/store/lenses';
import { createIntegrationEffect } from './createIntegrationEffect';
import { createIntegrationReducer } from './createIntegrationReducer';
import { createInitialGlobalState } from './integrationState';

/** What a page's store needs to hold the shop's integrations. */
export function integrationStoreConfig() {
  const initialState = createInitialGlobalState();
  const lens = createLens<typeof initialState>().extendWithPath('integrations');
  return {
    initialState,
    reducer: createIntegrationReducer({ lens }),
    effect: createIntegrationEffect({ lens }),
  };
}
