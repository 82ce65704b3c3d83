import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { i18n, keys } from '@/i18n/i18n';
import { LazyHome } from '@/navigation/home/LazyHome';
import { getModalHostOptions, StackModalHostScreen } from '@/navigation/modals/StackModalHostScreen';
import { inScreenBoundary } from '@/navigation/ScreenBoundary';
import {
  createAppStackScreenOptions,
  modalScreenOptions,
  withRouteTitle,
  withStatusBarForTheme,
} from '@/navigation/screenOptions';
import { getRootScreen } from '@/navigation/screens';
import { getCorlaWebViewOptions } from '@/navigation/webPageOptions';

const Stack = createNativeStackNavigator<ParamListBase>();

/** The root stack: the gates, Home, and the modals over them. */
export function RootStack({ initialRouteName }: { initialRouteName: string }) {
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenLayout={inScreenBoundary}
      screenOptions={createAppStackScreenOptions()}
    >
      <Stack.Screen component={getRootScreen('StartGate')} name="StartGate" options={getStartGateOptions} />
      <Stack.Screen
        component={getRootScreen('CreateAccountGate')}
        name="CreateAccountGate"
        options={getGateOptions}
      />
      <Stack.Screen
        component={getRootScreen('LegalWebView')}
        name="LegalWebView"
        options={getCorlaWebViewOptions}
      />
      <Stack.Screen component={LazyHome} name="Home" options={getHomeOptions} />
      <Stack.Group screenOptions={modalScreenOptions}>
        <Stack.Screen component={StackModalHostScreen} name="ModalHost" options={getModalHostOptions} />
      </Stack.Group>
    </Stack.Navigator>
  );
}

type GetOptions = () => NativeStackNavigationOptions;

const getGateOptions: GetOptions = () => ({
  ...withRouteTitle(i18n.string(keys.screenTitles.createAccount)),
  gestureEnabled: false,
});

/** The start gate's images are dark behind the status bar. */
const getStartGateOptions: GetOptions = () => ({ ...getGateOptions(), ...withStatusBarForTheme('dark') });

const getHomeOptions: GetOptions = () => withRouteTitle(i18n.string(keys.screenTitles.tabs.discover));
