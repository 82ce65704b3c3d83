import { Glass } from '@platform/media/glass';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gap } from '@/components/ui/Gap';
import { Modal } from '@/components/ui/Modal';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import type { REGION } from '@/core/enums/regions';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { getPopoverLayout } from './getPopoverLayout';
import type { AnchorRect } from './measureAnchor';
import { getRegionName, regions } from './regionNames';

type CardProps = {
  /** The anchor of the card. Without it the card is centered. */
  anchorRect?: AnchorRect;
  /** Doesn't close the card: the parent has to hide it. */
  onSelect: (region: REGION) => void;
  selected: REGION;
};

type Props = CardProps & { hideBackdropDim?: boolean; onClose: () => void; visible: boolean };

/** A card over the screen, to select a region. */
export function RegionPopover({ hideBackdropDim = false, onClose, visible, ...card }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Modal
      accessibilityLabel={i18n.string(keys.id.region.switchRegions)}
      animationType="fade"
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      transparent
      visible={visible}
    >
      {/* Comes first, since browsers focus the first focusable element of a window. */}
      <Card {...card} />
      <Pressable
        accessible={false}
        activeOpacity={1}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, !hideBackdropDim && styles.dim]}
        testID="popover-backdrop"
      />
    </Modal>
  );
}

function Card({ anchorRect, onSelect, selected }: CardProps) {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <View
      // Presses between the regions don't close the card.
      onStartShouldSetResponder={() => true}
      style={[styles.card, getPopoverLayout(screenWidth, screenHeight, anchorRect)]}
    >
      <Glass fallbackColor="#c6c3c3" tint="rgba(205, 202, 202, 0.72)" />
      <Text accessibilityRole="header" style={[styles.heading, styles.title]} type="system-md">
        {getRegionName(selected).toUpperCase()}
      </Text>
      <Gap height={10} />
      <Text style={styles.heading} type="system-md">
        {i18n.string(keys.id.region.switchRegions)}
      </Text>
      <ScrollView
        bounces={false}
        contentContainerStyle={styles.regions}
        overScrollMode="never"
        style={styles.list}
      >
        {regions.map((region) => (
          <Pressable
            accessibilityRole="button"
            aria-selected={region === selected}
            key={region}
            onPress={() => onSelect(region)}
            style={styles.region}
          >
            <Text
              color={region === selected ? '#d22424' : palette.black}
              style={styles.name}
              type="system-md"
            >
              {getRegionName(region)}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const stylesFactory = createStyles(({ black }) => ({
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: 34,
    borderWidth: 1,
    overflow: 'hidden',
    padding: 13,
    position: 'absolute',
    zIndex: 1,
  },
  heading: { color: black, fontSize: 17, lineHeight: 22, paddingHorizontal: 13 },
  title: { fontWeight: '700', paddingTop: 13 },
  list: { flexGrow: 0, marginTop: 26 },
  regions: { gap: 10 },
  region: {
    alignItems: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
    borderColor: 'rgba(255, 255, 255, 0.6)',
    borderRadius: 50,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  name: { fontSize: 17, fontWeight: '500', lineHeight: 22 },
}));
