import { getHeaderTitle, Header, HeaderBackButton, SafeAreaProviderCompat } from '@react-navigation/elements';
import {
  type NavigationProp,
  NavigationProvider,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Image, StyleSheet } from 'react-native';

type Props = {
  canGoBack: boolean;
  navigation: NavigationProp<ParamListBase>;
  options: NativeStackNavigationOptions;
  route: RouteProp<ParamListBase>;
};

/** The header that the native stack would draw from the same options. */
export default function RootStackHeader({ canGoBack, navigation, options, route }: Props) {
  const { headerBackIcon, headerLeft: _left, header: _header, ...shown } = options;
  const icon = headerBackIcon && (() => <Image source={headerBackIcon.source} style={styles.icon} />);
  return (
    <NavigationProvider navigation={navigation} route={route}>
      <SafeAreaProviderCompat style={styles.frame}>
        <Header
          {...shown}
          headerLeft={
            canGoBack
              ? (props) => (
                  <HeaderBackButton {...props} backImage={icon} onPress={() => navigation.goBack()} />
                )
              : undefined
          }
          title={getHeaderTitle(options, route.name)}
        />
      </SafeAreaProviderCompat>
    </NavigationProvider>
  );
}

const styles = StyleSheet.create({
  frame: { flexBasis: 'auto', flexGrow: 0 },
  icon: { height: 24, margin: 3, width: 24 },
});
