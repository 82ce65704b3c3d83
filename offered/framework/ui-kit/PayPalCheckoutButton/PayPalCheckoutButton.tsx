import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { images } from '@offered/framework/ui-kit/images/images';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

type Props = ButtonProps & {
  theme?: keyof typeof themes;
  /** "rect" for a rectangle. Any other value renders a pill. */
  shape?: string;
  /** A text below the button. */
  tagLine?: string;
  tagLineStyle?: StyleProp<TextStyle>;
};

/** A checkout button in one of PayPal's own color themes. */
export function PayPalCheckoutButton({
  shape,
  style,
  tagLine,
  tagLineStyle,
  theme,
  title,
  titleStyle,
  ...button
}: Props) {
  const { defaultTagLine, defaultTitle } = translationKeys.tarvik.payPalButton;
  const { background, logo, pressed, text } = themes[theme || 'gold'];
  return (
    <View style={styles.container}>
      <Button
        {...button}
        icon={logo}
        iconStyle={styles.logo}
        style={[{ backgroundColor: background, borderRadius: (shape || 'rect') === 'rect' ? 3 : 23 }, style]}
        title={title || kitI18n.string(defaultTitle)}
        titleStyle={[styles.title, { color: text }, titleStyle]}
        underlayColor={pressed}
      />
      <Text style={[styles.tagLine, tagLineStyle]}>{tagLine || kitI18n.string(defaultTagLine)}</Text>
    </View>
  );
}

const themes = {
  gold: { background: '#ffc439', logo: images.payPalBlue, pressed: '#f2bb43', text: '#111111' },
  blue: { background: '#009cde', logo: images.payPalWhite, pressed: '#37afe3', text: 'white' },
  silver: { background: '#eeeeee', logo: images.payPalBlue, pressed: '#e2e2e2', text: '#111111' },
  black: { background: '#2C2E2F', logo: images.payPalWhite, pressed: '#565859', text: 'white' },
};

const styles = StyleSheet.create({
  container: { paddingVertical: 10 },
  logo: { height: 24, width: 99 },
  tagLine: { textAlign: 'center' },
  title: { fontWeight: 'bold', lineHeight: 24 },
});
