import { Image, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { IconButton } from '@/components/ui/IconButton/IconButton';
import { Text } from '@/components/ui/Text/Text';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import type { CarouselHeaderProps } from './types';

/** The title of a product carousel, with a button that opens the full list. */
export function CarouselHeader({
  title,
  subtitle,
  titleStyles,
  subtitleStyles,
  showToCategoryButton,
  noTopBorder,
  ...button
}: CarouselHeaderProps) {
  const { styles } = useStyles(stylesFactory);
  const heading = (
    <Text accessibilityRole="header" lineHeight={18} style={[styles.title, titleStyles]} type="georgia-lg">
      {title}
    </Text>
  );
  if (showToCategoryButton) {
    return (
      <View style={[styles.row, !noTopBorder && styles.bordered]}>
        {heading}
        <HeaderButton title={title} {...button} />
      </View>
    );
  }
  return (
    <View style={styles.textContainer}>
      {heading}
      {subtitle && <Text style={[styles.subtitle, subtitleStyles]}>{subtitle}</Text>}
    </View>
  );
}

function HeaderButton({
  buttonType = 'text',
  handleOnPress = () => {},
  title = '',
  titleButton,
  titleButtonCTAStyles,
  titleButtonStyles,
}: CarouselHeaderProps) {
  const { styles } = useStyles(stylesFactory);
  if (buttonType === 'none') return null;
  if (buttonType === 'arrow') {
    return (
      <IconButton label={title} onPress={handleOnPress}>
        <Image source={assetsImages.iconArrow} />
      </IconButton>
    );
  }
  return (
    <CTAButton
      handleOnPress={handleOnPress}
      style={[styles.button, titleButtonStyles]}
      styleText={[styles.buttonText, titleButtonCTAStyles]}
      text={titleButton}
      textType="proxima-2xs"
      type={CTAButtonTypes.secondary}
    />
  );
}

const stylesFactory = createStyles(({ separatorPrimary, textLinkPrimary }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 16,
    minHeight: 28,
  },
  title: { flexShrink: 1 },
  bordered: { borderColor: separatorPrimary, borderTopWidth: 1 },
  textContainer: { marginBottom: 18 },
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
