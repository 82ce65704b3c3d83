import { View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Modal } from '@/components/ui/Modal';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { hexColorToRGBA, isLegible } from '@/core/utilities/colors';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

const { pendingPoints } = keys.id_v2.loyalty;

type Props = { isOpen: boolean; setOpen: (isOpen: boolean) => void };

/** Explains why the points of the latest orders don't count yet. */
export function LoyaltyPendingPointsModal({ isOpen, setOpen }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { tierColor } = useTierInfo();
  const textColor = isLegible(palette.white, tierColor) ? palette.white : palette.black;
  const close = () => setOpen(false);
  return (
    <Modal
      accessibilityLabel={i18n.string(pendingPoints.title2)}
      animationType="fade"
      onRequestClose={close}
      transparent
      visible={isOpen}
    >
      <View style={styles.window}>
        <Pressable accessible={false} activeOpacity={1} onPress={close} style={styles.backdrop} />
        <View style={[styles.card, { backgroundColor: tierColor }]}>
          <Pressable
            accessibilityLabel={i18n.string(keys.accessibility.closeBtn)}
            accessibilityRole="button"
            hitSlop={HIT_SLOP}
            onPress={close}
            style={styles.close}
          >
            <Svg fill="none" height={10} viewBox="0 0 17 16" width={10}>
              <Path
                d="M1.76 1.93 8.66 8.34 1.76 14.75M15.56 14.75 8.66 8.34 15.56 1.93"
                stroke={textColor}
                strokeWidth={3}
              />
            </Svg>
          </Pressable>
          <Text color={textColor} letterSpacing={2.5} textAlign="center" type="proxima-xs">
            {i18n.string(pendingPoints.title1)}
          </Text>
          <Text
            accessibilityRole="header"
            color={textColor}
            style={styles.title}
            textAlign="center"
            type="georgia-4xl"
          >
            {i18n.string(pendingPoints.title2)}
          </Text>
          <Text
            color={textColor}
            letterSpacing={0.25}
            lineHeight={18}
            style={styles.description}
            textAlign="center"
            textTransform="none"
            type="proxima-md"
          >
            {i18n.string(pendingPoints.description)}
          </Text>
        </View>
      </View>
    </Modal>
  );
}

const stylesFactory = createStyles(({ black }) => ({
  window: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingHorizontal: 24 },
  backdrop: {
    backgroundColor: hexColorToRGBA(black, 0.75),
    bottom: 0,
    left: 0,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  card: { borderRadius: 12, maxWidth: 720, padding: 20, paddingBottom: 44, width: '100%' },
  close: { alignSelf: 'flex-end', marginBottom: 24 },
  title: { marginBottom: 24, marginTop: 4 },
  description: { paddingHorizontal: 8 },
}));
