import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import type { NavigatorState } from './linking/navigatorState';

/** The root navigation container, for code outside of the screens. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Returns the state of the root navigator, or undefined before it is ready. */
export const getRootState = (): NavigatorState | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined;
