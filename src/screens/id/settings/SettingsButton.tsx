/*
 * Draws one settings row: a title above its description, an arrow at the end and a divider
 * underneath. A press hands `link` to the navigator's `open`; without a link the row looks the
 * same but the press does nothing.
 */
import { Image, View } from 'react-native';
import { Divider } from '@/components/ui/Divider/Divider';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

/**
 * Since a row draws its own divider below, `topSeperator` suits only the first row of a list; set
 * on neighbours, it would double the line between them.
 */
type Props = { description: string; link?: string; title: string; topSeperator?: boolean };

/** A row with a title and a description that opens a screen. */
export function SettingsButton({ description, link, title, topSeperator = false }: Props) {
  // `theme` is needed beside the styles because the arrow's tint is a prop of the image. Outside
  // the dark theme it stays undefined, which leaves the picture its own colours.
  const { styles, theme } = useStyles(stylesFactory);
  const { open } = useNavigator();
  return (
    <>
      {topSeperator && <Divider />}
      <Pressable
        accessibilityLabel={title}
        accessibilityRole="button"
        details={[description]}
        onPress={() => link && open(link)}
        style={styles.row}
      >
        <View style={styles.textContainer}>
          <Text fontSize={17} lineHeight={21} type="proxima-md">
            {title}
          </Text>
          <Text style={styles.description} type="proxima-regular-md">
            {description}
          </Text>
        </View>
        <Image
          source={assetsImages.arrowRightBold}
          style={styles.arrow}
          tintColor={theme === 'dark' ? '#FFFFFF' : undefined}
        />
      </Pressable>
      <Divider />
    </>
  );
}

/**
 * `flex: 1` gives the texts the width that the arrow leaves, so a long description wraps instead
 * of pushing the arrow out of the row.
 */
const stylesFactory = createStyles(({ textSecondary }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: 20, paddingHorizontal: 20, paddingVertical: 16 },
  textContainer: { flex: 1, gap: 4 },
  description: { color: textSecondary },
  arrow: { height: 20, width: 20 },
}));
