import { createRootStack } from '@platform/rootStack';
import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { inSuspense } from '@/navigation/inSuspense';
import { lazyScreen } from '@/navigation/lazyScreen';
import { StackModalHostScreen } from '@/navigation/modals/StackModalHostScreen';
import { createAppStackScreenOptions, modalScreenOptions, withRouteTitle } from '@/navigation/screenOptions';
import { getScreen } from '@/navigation/screens';
import { getCorlaWebViewOptions } from '@/navigation/webPageOptions';

const Stack = createRootStack<ParamListBase>();

const HomeRoot = lazyScreen(() => import('@/navigation/home/HomeRoot'));

/** The gates, Home, and what lies over everything. */
export function RootStack({ initialRouteName }: { initialRouteName: string }) {
  useEffect(prefetchHome, []);
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenLayout={inSuspense}
      screenOptions={createAppStackScreenOptions()}
    >
      <Stack.Screen component={getScreen('StartGate')} name="StartGate" options={getStartGateOptions} />
      <Stack.Screen
        component={getScreen('CreateAccountGate')}
        name="CreateAccountGate"
        options={getGateOptions}
      />
      <Stack.Screen
        component={getScreen('LegalWebView')}
        name="LegalWebView"
        options={getCorlaWebViewOptions}
      />
      <Stack.Screen component={HomeRoot} name="Home" options={getHomeOptions} />
      <Stack.Group screenOptions={modalScreenOptions}>
        <Stack.Screen component={StackModalHostScreen} name="ModalHost" options={getModalHostOptions} />
      </Stack.Group>
    </Stack.Navigator>
  );
}

/** The shopper at a gate will want Home next. */
function prefetchHome() {
  const timer = setTimeout(() => HomeRoot.prefetch().catch(logError), ONE_SECOND_IN_MS);
  return () => clearTimeout(timer);
}

type GetOptions = () => NativeStackNavigationOptions;

const getGateOptions: GetOptions = () => ({
  ...withRouteTitle(i18n.string(keys.screenTitles.createAccount)),
  gestureEnabled: false,
});

/** Its pictures are dark where the clock stands. */
const getStartGateOptions: GetOptions = () => ({ ...getGateOptions(), statusBarStyle: 'light' });

const getHomeOptions: GetOptions = () => withRouteTitle(i18n.string(keys.screenTitles.tabs.discover));

const getModalHostOptions: GetOptions = () => ({
  ...withRouteTitle(i18n.string(keys.screenTitles.menu)),
  statusBarStyle: 'dark',
});
