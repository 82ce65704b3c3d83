import { getHeaderTitle, Header, SafeAreaProviderCompat } from '@react-navigation/elements';
import {
  type NavigationProp,
  NavigationProvider,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';

type Props = {
  canGoBack: boolean;
  navigation: NavigationProp<ParamListBase>;
  options: NativeStackNavigationOptions;
  route: RouteProp<ParamListBase>;
};

/** Draws the header that the native stack would draw from the same options. */
export default function RootStackHeader({ canGoBack, navigation, options, route }: Props) {
  const { header: _header, headerLeft, ...shown } = options;
  return (
    <NavigationProvider navigation={navigation} route={route}>
      <SafeAreaProviderCompat style={styles.frame}>
        <Header
          {...shown}
          headerLeft={(props) => headerLeft?.({ ...props, canGoBack })}
          title={getHeaderTitle(options, route.name)}
        />
      </SafeAreaProviderCompat>
    </NavigationProvider>
  );
}

const styles = StyleSheet.create({ frame: { flexBasis: 'auto', flexGrow: 0 } });
