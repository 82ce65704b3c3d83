import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { Button } from './Button';

export function EmptyCart() {
  const { open } = useNavigator();
  const shopNow = i18n.string(keys.cart.shopNow);
  return (
    <View style={styles.invitation}>
      <Text textAlign="center" type="georgia-lg">
        {i18n.string(keys.cart.empty)}
      </Text>
      <Button accessibilityLabel={shopNow} onPress={() => open('/shop')} size="large" title={shopNow} />
    </View>
  );
}

const styles = StyleSheet.create({
  invitation: { gap: 24, paddingBottom: 48, paddingHorizontal: 20, paddingTop: 40 },
});
