import { Image, StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { assetsImages } from '@/theme/images/assetsImages';

export function NoOrders() {
  const { open, pop } = useNavigator();
  const { iconPrimary } = usePalette();
  const openShop = () => {
    pop();
    open('/shop');
  };
  return (
    <View style={styles.content}>
      <Image source={assetsImages.bag} style={styles.bag} tintColor={iconPrimary} />
      <Text>{i18n.string(keys.myOrders.noOrders)}</Text>
      <CTAButton handleOnPress={openShop} style={styles.button} text={i18n.string(keys.cart.shopNow)} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 24, paddingHorizontal: 20, paddingTop: 120 },
  bag: { height: 46, width: 39 },
  button: { width: 200 },
});
