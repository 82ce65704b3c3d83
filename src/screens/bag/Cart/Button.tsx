import { Button as BaseButton, type ButtonProps } from '@framework/ui-kit/Button';
import { Loading } from '@/components/ui/Loading';
import { fonts } from '@/theme/fonts';
import { createStyles, useStyles } from '@/theme/styles';

type Props = ButtonProps & { kind?: 'primary' | 'secondary' | 'error' };

/** The UI kit's button in the app's colors, for the bag. */
export function Button({ kind = 'primary', style, titleStyle, ...props }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const isSecondary = kind === 'secondary';
  const colors = {
    primary: { color: palette.buttonPrimary, titleColor: palette.textButtonLabelPrimary },
    secondary: { color: palette.buttonSecondary, titleColor: palette.textButtonLabelSecondary },
    error: { color: palette.textError, titleColor: palette.textPrimary },
  };
  return (
    <BaseButton
      {...props}
      {...colors[kind]}
      Spinner={Loading}
      style={[styles.button, style, isSecondary && styles.secondaryStyle]}
      titleStyle={[styles.title, titleStyle]}
    />
  );
}

const stylesFactory = createStyles(({ buttonBorderSecondary }) => ({
  button: { borderRadius: 0, minHeight: 40 },
  title: {
    fontFamily: fonts.secondary,
    fontSize: 12,
    fontWeight: '600',
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  secondaryStyle: { borderColor: buttonBorderSecondary, borderWidth: 1 },
}));
