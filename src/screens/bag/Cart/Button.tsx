import { Button as BaseButton, type ButtonProps } from '@framework/ui-kit/Button';
import { Loading } from '@/components/ui/Loading';
import { fonts } from '@/theme/fonts';
import type { Palette } from '@/theme/palettes';
import { createStyles, useStyles } from '@/theme/styles';

/** The UI kit's button in the app's colors, for the bag. */
export function Button({ color, style, titleStyle, ...props }: ButtonProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const isSecondary = color === 'secondary';
  return (
    <BaseButton
      {...props}
      Spinner={Loading}
      color={color}
      palette={paletteMap(palette)}
      style={[styles.button, style, isSecondary && styles.secondaryStyle]}
      titleStyle={[styles.title, titleStyle, isSecondary && styles.secondaryTitleStyle]}
    />
  );
}

const paletteMap = (palette: Palette) => ({
  primary: palette.buttonPrimary,
  onPrimary: palette.textButtonLabelPrimary,
  secondary: palette.buttonSecondary,
  onSecondary: palette.textButtonLabelSecondary,
  accent: palette.buttonTertiary,
  onAccent: palette.textLinkPrimary,
  error: palette.textError,
  onError: palette.textPrimary,
  background: palette.systemBackgroundPrimary,
  onBackground: palette.textButtonLabelSecondary,
  surface: palette.systemBackgroundSecondary,
  onSurface: palette.textButtonLabelSecondary,
});

const stylesFactory = createStyles(({ buttonBorderSecondary, textButtonLabelSecondary }) => ({
  button: { borderRadius: 0, minHeight: 40 },
  title: {
    fontFamily: fonts.secondary,
    fontSize: 12,
    fontWeight: '600',
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  secondaryStyle: { borderColor: buttonBorderSecondary, borderWidth: 1 },
  secondaryTitleStyle: { color: textButtonLabelSecondary },
}));
