import { palette } from '@framework/ui-kit/style/palette';
import { images } from '@offered/framework/ui-kit/images/images';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import { Image, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

export function OutOfStock({ textStyle }: { textStyle?: StyleProp<TextStyle> }) {
  const combinedStyle = StyleSheet.flatten([styles.text, textStyle]);
  return (
    <View style={styles.row}>
      <Image source={images.error} tintColor={combinedStyle.color} />
      <Text style={combinedStyle}>{kitI18n.string(translationKeys.tarvik.cart.outOfStock)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', marginTop: 5 },
  text: {
    color: palette.error,
    flexShrink: 1,
    fontSize: 14,
    fontWeight: '500',
    letterSpacing: 0.5,
    lineHeight: 20,
    marginLeft: 5,
  },
});
