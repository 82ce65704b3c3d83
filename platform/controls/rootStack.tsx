import { lateComponent } from '@platform/network/lateComponent';
import {
  createNavigatorFactory,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
  NativeStackTypeBag,
} from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

const Header = lateComponent(
  () => import('./rootStackHeader'),
  () => <View style={styles.header} />,
);

/**
 * The root stack with the screens and options of the native stack. The library's browser form of that stack is larger
 * than everything else that the first screen needs, so this one draws the screens itself, and loads their header when
 * one is shown.
 */
function RootStackNavigator({
  children,
  initialRouteName,
  screenOptions,
  screenLayout,
}: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, { children, initialRouteName, screenOptions, screenLayout });

  return render(
    <View style={styles.fill}>
      {state.routes.map((route, index) => {
        const descriptor = descriptors[route.key];
        if (!descriptor) return null;
        const { navigation, options } = descriptor;
        const isCovered = index !== state.index;
        return (
          <View
            aria-hidden={isCovered}
            key={route.key}
            style={[StyleSheet.absoluteFill, isCovered && styles.covered]}
          >
            {options.headerShown !== false && (
              <Header canGoBack={index > 0} navigation={navigation} options={options} route={route} />
            )}
            <View style={[styles.fill, options.contentStyle]}>{descriptor.render()}</View>
          </View>
        );
      })}
    </View>,
  );
}

export const createRootStack = <ParamList extends ParamListBase>(): TypedNavigator<
  NativeStackTypeBag<ParamList>
> => createNavigatorFactory(RootStackNavigator)();

const styles = StyleSheet.create({ covered: { display: 'none' }, fill: { flex: 1 }, header: { height: 64 } });
