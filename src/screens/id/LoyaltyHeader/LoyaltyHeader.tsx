import { Image, Pressable, type StyleProp, type TextStyle, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { title?: string; titleTextStyle?: StyleProp<TextStyle> };

/** The top of a member's screens, which the stack gives no header: the way back, and a large title. */
export function LoyaltyHeader({ title, titleTextStyle }: Props) {
  const { styles, theme } = useStyles(stylesFactory);
  const { pop } = useNavigator();
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityLabel={i18n.string(keys.accessibility.goBackBtn)}
        accessibilityRole="button"
        onPress={pop}
        style={({ pressed }) => [styles.back, pressed && styles.pressed]}
      >
        <Image
          source={theme === 'light' ? assetsImages.arrowLeft : assetsImages.arrowLeftWhite}
          style={styles.arrow}
        />
      </Pressable>
      <Text
        accessibilityRole="header"
        numberOfLines={2}
        style={[styles.title, titleTextStyle]}
        textBreakStrategy="simple"
      >
        {title}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary, textPrimary }) => ({
  row: {
    alignItems: 'center',
    backgroundColor: systemBackgroundPrimary,
    flexDirection: 'row',
    paddingBottom: 12,
    paddingRight: 20,
    paddingTop: 20,
  },
  back: { padding: 20 },
  pressed: { backgroundColor: systemBackgroundPrimary, opacity: 0.5 },
  arrow: { height: 12, width: 15 },
  title: {
    color: textPrimary,
    flex: 1,
    fontFamily: fonts.primary,
    fontSize: 24,
    letterSpacing: 0.5,
    lineHeight: 27,
    marginLeft: 4,
  },
}));
