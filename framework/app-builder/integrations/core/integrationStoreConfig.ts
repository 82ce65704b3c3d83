import { createLens } from '@framework/app-builder/store/lenses';
import { createIntegrationEffect } from './createIntegrationEffect';
import { createIntegrationReducer } from './createIntegrationReducer';
import { createInitialGlobalState } from './integrationState';

const lens = createLens<ReturnType<typeof createInitialGlobalState>>().extendWithPath('integrations');
// They hold nothing of a store, so that the many pages of a feed share them.
const reducer = createIntegrationReducer({ lens });
const effect = createIntegrationEffect({ lens });

/** What a page's store needs to hold the shop's integrations. */
export const integrationStoreConfig = () => ({ initialState: createInitialGlobalState(), reducer, effect });
