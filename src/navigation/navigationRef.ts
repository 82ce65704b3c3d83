import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import type { NavigatorState } from './linking/navigatorState';

/** The one reference to the root navigation container, for code that runs outside of a screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The live state of the whole navigator; nothing before there is one. */
export const getRootState = (): NavigatorState | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined;
