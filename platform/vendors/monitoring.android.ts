/*
 * Sends the app's monitoring data to Datadog on Android. The first successful start initializes
 * the SDK; a stop only withdraws consent, and a later start gives it back. Two flags, which last
 * as long as the module, keep the SDK and the screen recording from being started twice.
 */
import type { MonitoredUser, MonitoredView, MonitoringSettings } from './monitoring.types';

const loadSdk = () => import('@datadog/mobile-react-native');

let isInitialized = false;
let isRecording = false;

async function createConfiguration({
  applicationId,
  clientToken,
  env,
  firstPartyHosts,
  redactText,
}: MonitoringSettings) {
  const sdk = await loadSdk();
  // Requests to first-party hosts carry the trace headers of both formats.
  const propagatorTypes = [sdk.PropagatorType.DATADOG, sdk.PropagatorType.TRACECONTEXT];
  return new sdk.CoreConfiguration(clientToken, env, sdk.TrackingConsent.GRANTED, {
    site: 'US1',
    batchSize: sdk.BatchSize.SMALL,
    uploadFrequency: sdk.UploadFrequency.FREQUENT,
    verbosity: sdk.SdkVerbosity.DEBUG,
    rumConfiguration: {
      applicationId,
      sessionSampleRate: 100,
      resourceTraceSampleRate: 100,
      nativeCrashReportEnabled: true,
      trackErrors: true,
      trackInteractions: true,
      trackResources: true,
      firstPartyHosts: firstPartyHosts.map((match) => ({ match, propagatorTypes })),
      // The redacted fields come after the spread, so they replace the originals; the other fields
      // pass unchanged.
      errorEventMapper: (event) => ({
        ...event,
        message: redactText(event.message),
        stacktrace: redactText(event.stacktrace),
      }),
    },
  });
}

/** Removes secrets from the URLs of requests. The package's own filters can't change a URL. */
async function redactUrls(redactText: MonitoringSettings['redactText']): Promise<void> {
  const { DdRum } = await loadSdk();
  // Taken before the replacement below, which would otherwise call itself without end.
  const { startResource } = DdRum;
  DdRum.startResource = (key, method, url, ...rest) => startResource(key, method, redactText(url), ...rest);
}

/** Records the shopper's screen. Call it after monitoring has started. */
export async function startReplay(): Promise<void> {
  if (isRecording) return;
  const replay = await import('@datadog/mobile-react-native-session-replay');
  await replay.SessionReplay.enable({
    replaySampleRate: 100,
    imagePrivacyLevel: replay.ImagePrivacyLevel.MASK_NONE,
    textAndInputPrivacyLevel: replay.TextAndInputPrivacyLevel.MASK_SENSITIVE_INPUTS,
    touchPrivacyLevel: replay.TouchPrivacyLevel.SHOW,
  });
  // Set only once enabling has succeeded, so a failed attempt can be repeated.
  isRecording = true;
}

export async function startMonitoring(settings: MonitoringSettings): Promise<void> {
  const { DdSdkReactNative, TrackingConsent } = await loadSdk();
  if (isInitialized) {
    // The settings of this call are ignored: those of the first successful start stay in force.
    await DdSdkReactNative.setTrackingConsent(TrackingConsent.GRANTED);
    return;
  }
  // This must come before initialization, which turns on the tracking of requests, so that their
  // URLs are already redacted.
  await redactUrls(settings.redactText);
  await DdSdkReactNative.initialize(await createConfiguration(settings));
  isInitialized = true;
}

export async function stopMonitoring(): Promise<void> {
  const { DdSdkReactNative, TrackingConsent } = await loadSdk();
  // Both flags stay set, so the next start takes the short path and a replay that was enabled
  // isn't enabled again.
  await DdSdkReactNative.setTrackingConsent(TrackingConsent.NOT_GRANTED);
}

export async function setUser(user: MonitoredUser | undefined): Promise<void> {
  const { DdSdkReactNative } = await loadSdk();
  await (user ? DdSdkReactNative.setUserInfo(user) : DdSdkReactNative.clearUserInfo());
}

export async function startView({ key, name, attributes, startedAt }: MonitoredView): Promise<void> {
  await (await loadSdk()).DdRum.startView(key, name, attributes, startedAt);
}
