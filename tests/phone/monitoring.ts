/** A fake of the monitoring service, with its consent and its user. */
export const monitoring = {
  isInitialized: false,
  consent: '',
  isReplayBroken: false,
  isRecording: false,
  user: {},
  /** The URLs of the requests that were reported to the service. */
  requests: [] as string[],
};

export const DdSdk = {
  async initialize({ trackingConsent }: { trackingConsent: string }) {
    Object.assign(monitoring, { isInitialized: true, consent: trackingConsent });
  },
  async setTrackingConsent(consent: string) {
    monitoring.consent = consent;
  },
  async setUserInfo(user: object) {
    monitoring.user = user;
  },
  async clearUserInfo() {
    monitoring.user = {};
  },
  async sendTelemetryLog() {},
};

export const DdRum = {
  async startView() {},
  async startResource(_key: string, _method: string, url: string) {
    monitoring.requests.push(url);
  },
  async stopResource() {},
};

export const DdSessionReplay = {
  async enable() {
    if (!monitoring.isInitialized) throw new Error('The core has not been initialized.');
    if (monitoring.isReplayBroken) throw new Error('The device cannot be recorded.');
    monitoring.isRecording = true;
  },
};
