/** The record that the bundler writes from the deployment's settings (config/build.js). */
declare module '@deployment' {
  const deployment: import('@framework/env/config').Deployment;
  export default deployment;
}

/** Expo's own sources, which are type-checked too, read this. */
interface Window {
  $$EXPO_INITIAL_PROPS?: { exp?: Record<string, unknown> };
}

/** An image file of the app. */
declare module '*.png' {
  const image: import('react-native').ImageRequireSource;
  export default image;
}
declare module '*.jpg' {
  const image: import('react-native').ImageRequireSource;
  export default image;
}
declare module '*.webp' {
  const image: import('react-native').ImageRequireSource;
  export default image;
}
