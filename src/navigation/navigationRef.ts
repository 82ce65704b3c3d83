import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The one reference to the root navigation container, for code that runs outside of a screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();
