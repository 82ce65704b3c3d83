import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { i18n, keys } from '@/i18n/i18n';
import { LazyHome } from '@/navigation/home/LazyHome';
import { getModalHostOptions, StackModalHostScreen } from '@/navigation/modals/StackModalHostScreen';
import { screens } from '@/navigation/routes';
import { inScreenBoundary } from '@/navigation/ScreenBoundary';
import { getScreenOptions, withStatusBarForTheme } from '@/navigation/screenOptions';
import { getRootScreen } from '@/navigation/screens';
import { lightMode } from '@/theme/palettes';

const Stack = createNativeStackNavigator<ParamListBase>();

/** The root stack: the gates, Home, and the modals over them. */
export function RootStack({ initialRouteName }: { initialRouteName: string }) {
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenLayout={inScreenBoundary}
      screenOptions={defaultOptions}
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
        options={getScreenOptions(screens.CorlaWebView)}
      />
      <Stack.Screen component={LazyHome} name="Home" options={getHomeOptions} />
      <Stack.Group screenOptions={{ presentation: 'modal' }}>
        <Stack.Screen component={StackModalHostScreen} name="ModalHost" options={getModalHostOptions} />
      </Stack.Group>
    </Stack.Navigator>
  );
}

const defaultOptions: NativeStackNavigationOptions = {
  ...withStatusBarForTheme('light'),
  headerShown: false,
  contentStyle: { backgroundColor: lightMode.systemBackgroundPrimary },
};

type GetOptions = () => NativeStackNavigationOptions;

const getGateOptions: GetOptions = () => ({
  title: i18n.string(keys.screenTitles.createAccount),
  gestureEnabled: false,
});

/** The start gate's images are dark behind the status bar. */
const getStartGateOptions: GetOptions = () => ({ ...getGateOptions(), ...withStatusBarForTheme('dark') });

const getHomeOptions: GetOptions = () => ({ title: i18n.string(keys.screenTitles.tabs.discover) });
