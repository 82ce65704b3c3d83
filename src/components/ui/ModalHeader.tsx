/*
 * Centres a title in a row and pins a close button to the right edge. The button lies outside the
 * row's layout, so the title stays centred whatever the button's size. Closing is left to the
 * caller through `onClose`.
 */
import { Image, View } from 'react-native';
import { IconButton } from '@/components/ui/IconButton';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { title?: string; onClose: () => void };

/** The top row of a sheet: its title and its close button. */
export function ModalHeader({ title, onClose }: Props) {
  // The theme is needed besides the styles because the cross is a separate image for light and
  // dark; a theme other than light gets the white one.
  const { styles, theme } = useStyles(stylesFactory);
  return (
    <View style={styles.container}>
      <Text accessibilityRole={title ? 'header' : undefined} style={styles.title}>
        {title}
      </Text>
      <IconButton
        label={i18n.string(keys.accessibility.closeBtn)}
        onPress={() => onClose()}
        style={styles.close}
      >
        {theme === 'light' ? (
          <Image source={assetsImages.close} />
        ) : (
          <Image source={assetsImages.whiteClose} style={styles.whiteIcon} />
        )}
      </IconButton>
    </View>
  );
}

/**
 * `close` sets no `top`, so the row's `alignItems` centres it vertically. The title keeps 20 + 28
 * = 48 points from each edge and the button starts 20 from the right, which leaves the button 28
 * points before they meet.
 */
const stylesFactory = createStyles(({ iconPrimary }) => ({
  container: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'center',
    paddingBottom: 22,
    paddingHorizontal: 20,
    paddingTop: 23,
  },
  title: {
    color: iconPrimary,
    fontFamily: fonts.primary,
    fontSize: 14,
    letterSpacing: 1,
    // Keeps a long title away from the button.
    marginHorizontal: 28,
    textAlign: 'center',
  },
  close: {
    position: 'absolute',
    right: 20,
  },
  whiteIcon: {
    height: 16,
    width: 16,
  },
}));
