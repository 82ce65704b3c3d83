import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { fonts } from '@/theme/fonts';

/** The message in place of a product that the shop does not have, or does not show to this customer. */
export const ComingSoonComponent = () => (
  <View style={styles.middle}>
    <Text accessibilityRole="header" style={styles.title}>
      {i18n.string(keys.pdp.comingSoonText)}
    </Text>
    <Text textAlign="center" type="proxima-regular-xs">
      {i18n.string(keys.pdp.notAvailable2)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', paddingHorizontal: 40, rowGap: 12, paddingTop: 92 },
  title: { fontFamily: fonts.primary, fontSize: 22 },
});
