/* A fake of the native side of remote configuration, attestation and messages. */

let defaults: Record<string, unknown> = {};
const remote: Record<string, unknown> = {};

/** Each response contains all values, with their source. */
function describeValues() {
  const entries = Object.entries({ ...defaults, ...remote });
  const toSource = (key: string) => (key in remote ? 'remote' : 'default');
  const values = entries.map(([key, value]) => [key, { value: String(value), source: toSource(key) }]);
  return { values: Object.fromEntries(values), fetchTimeout: 60, minimumFetchInterval: 43_200 };
}
const response = async (result: unknown = null) => ({ result, constants: describeValues() });

export const RNFBAppModule = {
  NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { appId: '1:1:android:1' } }],
  FIREBASE_RAW_JSON: '{}',
  addListener() {},
  removeListeners() {},
  eventsAddListener() {},
  eventsNotifyReady() {},
  eventsRemoveListener() {},
};

export const RNFBConfigModule = {
  ...describeValues(),
  setConfigSettings: () => response(),
  setDefaults(_app: string, values: Record<string, unknown>) {
    defaults = values;
    return response();
  },
  activate: () => response(false),
  fetchAndActivate: () => response(true),
  onConfigUpdated() {},
  removeConfigUpdateRegistration() {},
};

export const RNFBMessagingModule = { getToken: async () => 'device-token' };

export const RNFBAppCheckModule = {
  async configureProvider() {},
  getToken: async () => ({ token: 'attested' }),
  setTokenAutoRefreshEnabled() {},
};
