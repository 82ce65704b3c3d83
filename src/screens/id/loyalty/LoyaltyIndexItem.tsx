import { View } from 'react-native';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { RightCaretIcon } from '@/components/ui/CaretIcons';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { InfoIcon } from '@/screens/id/icons/InfoIcon';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { title: string; subtitle: string; handleOnPress: () => void; renderInfoIcon?: boolean };

/** A row in the menu of the Loyalty tab. */
export function LoyaltyIndexItem({ handleOnPress, renderInfoIcon = false, subtitle, title }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const tierColor = useTierTextColor();
  const textColor = palette.textButtonLabelPrimary;
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole="button"
      details={[subtitle]}
      onPress={handleOnPress}
      style={styles.row}
    >
      <View style={styles.textContainer}>
        <View style={styles.title}>
          <Text
            adjustsFontSizeToFit
            color={textColor}
            numberOfLines={3}
            style={styles.name}
            type="georgia-sm"
          >
            {title}
          </Text>
          {renderInfoIcon && <InfoIcon color={textColor} height={11} width={11} />}
        </View>
        <Text color={tierColor} letterSpacing={1} textTransform="uppercase" type="proxima-2xs">
          {subtitle}
        </Text>
      </View>
      <View style={[styles.circle, { borderColor: tierColor }]}>
        <RightCaretIcon color={tierColor} height={10} width={10} />
      </View>
    </Pressable>
  );
}

const stylesFactory = createStyles(({ black }) => ({
  row: {
    alignItems: 'center',
    backgroundColor: black,
    borderRadius: 6,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    minHeight: 58,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  textContainer: { flex: 1, gap: 4 },
  title: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  name: { flexShrink: 1 },
  circle: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
}));
