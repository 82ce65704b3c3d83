/** The monitoring service, and whether it may send anything. */
export const monitoring = { isInitialized: false, consent: '', isReplayBroken: false, isRecording: false };

export const DdSdk = {
  async initialize({ trackingConsent }: { trackingConsent: string }) {
    Object.assign(monitoring, { isInitialized: true, consent: trackingConsent });
  },
  async setTrackingConsent(consent: string) {
    monitoring.consent = consent;
  },
  async setUserInfo() {},
  async sendTelemetryLog() {},
};

export const DdRum = { async startView() {} };

export const DdSessionReplay = {
  async enable() {
    if (!monitoring.isInitialized) throw new Error('The core has not been initialized.');
    if (monitoring.isReplayBroken) throw new Error('The device cannot be recorded.');
    monitoring.isRecording = true;
  },
};
