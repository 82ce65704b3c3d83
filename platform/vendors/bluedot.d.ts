/** The package has no types. These cover what the app uses. */
declare module 'bluedot-react-native' {
  type OnSuccess = () => void;
  type OnFailure = (reason: string) => void;

  const service: {
    isInitialized(): Promise<boolean>;
    initialize(projectId: string, onSuccess: OnSuccess, onFailure: OnFailure): void;
    isGeoTriggeringRunning(): Promise<boolean>;
    stopGeoTriggering(onSuccess: OnSuccess, onFailure: OnFailure): void;
    GeoTriggeringBuilder: new () => { start(onSuccess: OnSuccess, onFailure: OnFailure): void };
    setCustomEventMetaData(metadata: Record<string, string>): void;
  };
  export default service;
}
