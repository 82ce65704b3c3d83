import { WebPageActionsContext } from '@framework/web-page/WebPageActions';
import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { announceScreenName } from '@platform/controls/screenName';
import { updateAddressBar } from '@platform/device/links';
import { hideSplash } from '@platform/device/splash';
import { onSystemBack } from '@platform/device/systemBack';
import { registerNavigation } from '@platform/vendors/crashReporting';
import { DefaultTheme, type DocumentTitleOptions, NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { refetchStaleData } from '@/core/query/resume';
import { keepCartCurrent } from '@/customer/cart/keepCartCurrent';
import { getPathFromState } from '@/navigation/linking/getPathFromState';
import { authStatusSelector } from '@/state/selectors/auth';
import { palette } from '@/theme/palettes';
import { listenToCheckout } from './checkout/listenToCheckout';
import { createResets } from './container/createResets';
import { RootStack } from './container/RootStack';
import { useMountKey } from './container/remountScreens';
import { useContainerStart } from './container/useContainerStart';
import { getDueRoute, useGates } from './container/useGates';
import { followLinks } from './deepLinks/followLinks';
import { openWaitingLink } from './deepLinks/linkedScreens';
import { createWebPageActions } from './deepLinks/pageLinks';
import { markNavigationReady } from './deepLinks/readiness';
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
  const gates = useGates();
  const mountKey = useMountKey();
  const dueRoute = getDueRoute(gates);
  const isGateDue = dueRoute !== 'Home';
  const containerStart = useContainerStart(isGateDue);
  const [{ resetAfterModal, resetToDueRoute }] = useState(createResets);

  useEffect(() => resetToDueRoute(gates), [gates, resetToDueRoute]);
  useEffect(() => openWaitingLink(isGateDue), [isGateDue]);
  useEffect(followLinks, []);
  useEffect(() => onSystemBack(goBack), []);
  useEffect(() => navigationRef.addListener('options', announceTitle), []);
  useEffect(listenToCheckout, []);
  useEffect(keepCartCurrent, []);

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
        trackCurrentScreen();
        // Another route may have become due while the container was loading.
        resetToDueRoute(gates);
        openWaitingLink(isGateDue);
      }}
      onStateChange={() => {
        handleScreenChange();
        trackCurrentScreen();
        syncAddressBar();
        resetAfterModal(gates);
        openWaitingLink(isGateDue);
      }}
      ref={navigationRef}
      theme={theme}
    >
      <WebPageActionsContext value={createWebPageActions(isGateDue)}>
        <RootStack initialRouteName={dueRoute} key={mountKey} />
      </WebPageActionsContext>
    </NavigationContainer>
  );
}

const documentTitle: DocumentTitleOptions = {
  formatter: (options) => (options?.title ? `${options.title} · Corla` : 'Corla'),
};

/** Disables the container's own link handling, which differs by platform. `deepLinks/` replaces it. */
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

let visibleKey: string | undefined;

/** If the visible screen has changed, blocks presses during the animation and refetches stale data. */
function handleScreenChange(): void {
  const key = navigationRef.getCurrentRoute()?.key;
  if (key === visibleKey) return;
  visibleKey = key;
  blockAccidentalPresses();
  setTimeout(refetchStaleData);
}

const hasTitle = g.object({ headerTitle: g.string().optional(), title: g.string().optional() });

/** The delay for screens that set their title after they have opened. */
const TITLE_DELAY_MS = 200;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Announces the visible screen to screen readers. */
function announceTitle(): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    // A navigator still emits "options" events while it unmounts.
    if (!navigationRef.isReady()) return;
    const options = validate(navigationRef.getCurrentOptions(), hasTitle);
    const title = options?.headerTitle ?? options?.title;
    if (title) announceScreenName(title);
  }, TITLE_DELAY_MS);
}
