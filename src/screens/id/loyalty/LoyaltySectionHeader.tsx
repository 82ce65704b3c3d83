import { View } from 'react-native';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { RightCaretIcon } from '@/components/ui/CaretIcons';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  title: string;
  /** Opens the full list, if there is one. */
  handleShowMorePress?: () => void;
};

/** The title of a section in the Loyalty tab. */
export function LoyaltySectionHeader({ handleShowMorePress, title }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const tierColor = useTierTextColor();
  const showMore = i18n.string(keys.id_v2.buttons.showMore);
  return (
    <View style={styles.row}>
      <Text
        accessibilityRole="header"
        color={palette.white}
        fontWeight="300"
        letterSpacing={1.5}
        style={styles.title}
        textTransform="uppercase"
        type="base-2xl"
      >
        {title}
      </Text>
      {handleShowMorePress && (
        <Pressable
          accessibilityLabel={showMore}
          accessibilityRole="button"
          hitSlop={8}
          onPress={handleShowMorePress}
          style={styles.button}
        >
          <Text color={tierColor} fontSize={8.5} letterSpacing={2.5} type="proxima-3xs">
            {showMore}
          </Text>
          <RightCaretIcon color={tierColor} height={14} width={14} />
        </Pressable>
      )}
    </View>
  );
}

const stylesFactory = createStyles({
  // With larger text, the button wraps below a long title.
  row: {
    alignItems: 'center',
    columnGap: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginBottom: 12,
  },
  title: { flexShrink: 1 },
  button: { alignItems: 'center', flexDirection: 'row', gap: 4 },
});
