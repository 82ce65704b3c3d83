import { type StyleProp, type TextStyle, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { createStyles, useStyles } from '@/theme/styles';

export type CarouselHeaderProps = {
  title: string;
  subtitle?: string;
  /** The text of a button next to the title, instead of the subtitle. */
  titleButton?: string;
  titleButtonStyle?: StyleProp<TextStyle>;
  /** Called by the button. */
  handleOnPress?: () => void;
};

/** The title of a product carousel, with a subtitle or with a button that opens the full list. */
export function CarouselHeader({
  handleOnPress,
  subtitle,
  title,
  titleButton,
  titleButtonStyle,
}: CarouselHeaderProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={titleButton ? styles.row : styles.column}>
      <Text accessibilityRole="header" lineHeight={18} style={styles.title} type="georgia-lg">
        {title}
      </Text>
      {titleButton ? (
        <CTAButton
          handleOnPress={handleOnPress}
          style={styles.button}
          styleText={[styles.buttonText, titleButtonStyle]}
          text={titleButton}
          textType="proxima-2xs"
          type="secondary"
        />
      ) : (
        subtitle && <Text style={styles.subtitle}>{subtitle}</Text>
      )}
    </View>
  );
}

const stylesFactory = createStyles(({ textLinkPrimary }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 16,
    minHeight: 28,
  },
  column: { marginBottom: 18 },
  title: { flexShrink: 1 },
  subtitle: { color: textLinkPrimary, fontSize: 14, lineHeight: 18, marginTop: 9 },
  // Tall enough for a finger, although the row is shorter. The text aligns with the end of the row.
  button: {
    backgroundColor: 'transparent',
    borderWidth: 0,
    height: 44,
    marginRight: -8,
    marginVertical: -8,
  },
  buttonText: { letterSpacing: 1 },
}));
