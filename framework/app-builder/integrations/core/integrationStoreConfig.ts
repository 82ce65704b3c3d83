import { createLens } from '@framework/app-builder/store/lenses';
import { createIntegrationEffect } from './createIntegrationEffect';
import { createIntegrationReducer } from './createIntegrationReducer';
import { createInitialGlobalState } from './integrationState';

const lens = createLens<ReturnType<typeof createInitialGlobalState>>().extendWithPath('integrations');
// The reducer and the effect are stateless, so the many pages of a feed can share them.
const reducer = createIntegrationReducer({ lens });
const effect = createIntegrationEffect({ lens });

/** Returns the initial state, the reducer and the effect that a page's store needs for the commerce domains. */
export const integrationStoreConfig = () => ({ initialState: createInitialGlobalState(), reducer, effect });
