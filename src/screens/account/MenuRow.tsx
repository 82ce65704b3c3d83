import { Image } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

/** A menu row that opens another screen. */
export function MenuRow({ onPress, title }: { onPress: () => void; title: string }) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Pressable accessibilityLabel={title} accessibilityRole="button" onPress={onPress} style={styles.row}>
      <Text style={styles.title} type="proxima-xs">
        {title}
      </Text>
      <Image source={assetsImages.arrowRightBold} style={styles.arrow} />
    </Pressable>
  );
}

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: separatorPrimary,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    minHeight: 67,
    paddingHorizontal: 19,
  },
  title: { flex: 1, letterSpacing: 0.5, lineHeight: 17.28 },
  arrow: { height: 20, width: 20 },
}));
