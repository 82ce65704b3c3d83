import { WebPageActionsContext } from '@framework/web-page/WebPageActions';
import { updateAddressBar } from '@platform/device/links';
import { hideSplash } from '@platform/device/splash';
import { onSystemBack } from '@platform/device/systemBack';
import { registerNavigation } from '@platform/vendors/crashReporting';
import { DefaultTheme, type DocumentTitleOptions, NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { keepCartCurrent } from '@/customer/cart/keepCartCurrent';
import { getPathFromState } from '@/navigation/linking/getPathFromState';
import { authStatusSelector } from '@/state/selectors/auth';
import type { RootState } from '@/state/store';
import { palette } from '@/theme/palettes';
import { announceTitle } from './announceTitle';
import { listenToCheckout } from './checkout/listenToCheckout';
import { createResets } from './container/createResets';
import { RootStack } from './container/RootStack';
import { useMountKey } from './container/remountScreens';
import { useContainerLinks } from './container/useContainerLinks';
import { getDueRoute, useGates } from './container/useGates';
import { createWebPageActions } from './deepLinks/pageLinks';
import { markNavigationReady } from './deepLinks/readiness';
import { useDeepLink } from './deepLinks/useDeepLink';
import { handleScreenChange } from './handleScreenChange';
import { StackModalProvider } from './modals/StackModalProvider';
import { getRootState, navigationRef } from './navigationRef';
import { ScreenBoundary } from './ScreenBoundary';
import { trackCurrentScreen } from './trackCurrentScreen';

/** The app's root navigator. Renders nothing until the launch has checked whether somebody is signed in. */
export function AppNavigation() {
  if (useSelector(authStatusSelector) === 'unknown') return null;
  return (
    <ScreenBoundary>
      <RootNavigator />
    </ScreenBoundary>
  );
}

function RootNavigator() {
  const store = useStore<RootState>();
  const gates = useGates();
  const mountKey = useMountKey();
  const dueRoute = getDueRoute(gates);
  const isGateDue = dueRoute !== 'Home';
  const deepLinks = useDeepLink();
  const [links, containerStart] = useContainerLinks(deepLinks, isGateDue);
  const [{ resetAfterModal, resetToDueRoute }] = useState(() => createResets(links));

  useEffect(() => resetToDueRoute(gates), [gates, resetToDueRoute]);
  useEffect(() => links.openWaitingLink(isGateDue), [links, isGateDue]);
  useEffect(() => onSystemBack(goBack), []);
  useEffect(() => navigationRef.addListener('options', announceTitle), []);
  useEffect(() => listenToCheckout(store), [store]);
  useEffect(() => keepCartCurrent(store), [store]);

  if (!containerStart) return null;
  return (
    <NavigationContainer
      documentTitle={documentTitle}
      initialState={containerStart.initialState}
      linking={LINKING_DISABLED}
      onReady={() => {
        hideSplash();
        markNavigationReady();
        registerNavigation(navigationRef);
        trackCurrentScreen(navigationRef);
        // Another route may have become due while the container was loading.
        resetToDueRoute(gates);
        links.openWaitingLink(isGateDue);
      }}
      onStateChange={() => {
        handleScreenChange();
        trackCurrentScreen(navigationRef);
        syncAddressBar();
        resetAfterModal(gates);
        links.openWaitingLink(isGateDue);
      }}
      ref={navigationRef}
      theme={theme}
    >
      <WebPageActionsContext value={createWebPageActions(deepLinks, isGateDue)}>
        <StackModalProvider>
          <RootStack initialRouteName={dueRoute} key={mountKey} />
        </StackModalProvider>
      </WebPageActionsContext>
    </NavigationContainer>
  );
}

const documentTitle: DocumentTitleOptions = {
  formatter: (options) => (options?.title ? `${options.title} · Corla` : 'Corla'),
};

/** Disables the container's own link handling, which differs by platform. `useContainerLinks` replaces it. */
const LINKING_DISABLED = { enabled: false, prefixes: [] };

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: palette.systemBackgroundPrimary },
};

function goBack(): boolean {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack;
}

/** Shows the screen's path in the browser's address bar. Gates and modals have no path and leave it unchanged. */
function syncAddressBar(): void {
  const state = getRootState();
  const path = state && getPathFromState(state);
  if (path !== undefined) updateAddressBar(`/${path}`);
}
