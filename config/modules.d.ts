/** The record that the bundler writes from the deployment's settings (config/build.js). */
declare module '@deployment' {
  const deployment: import('@framework/env/config').Deployment;
  export default deployment;
}

/** Expo's own sources, which are type-checked too, read this. */
interface Window {
  $$EXPO_INITIAL_PROPS?: { exp?: Record<string, unknown> };
}

/** A picture file of the app. */
declare module '*.png' {
  const picture: import('react-native').ImageRequireSource;
  export default picture;
}
declare module '*.jpg' {
  const picture: import('react-native').ImageRequireSource;
  export default picture;
}
declare module '*.webp' {
  const picture: import('react-native').ImageRequireSource;
  export default picture;
}
