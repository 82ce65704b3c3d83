import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { BottomSheetModal } from '@/components/ui/BottomSheetModal';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Pressable } from '@/components/ui/Pressable';
import { PressableText } from '@/components/ui/PressableText';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import type { SizeType } from './sizeTypes';

type Props = {
  activeValue?: string;
  onClose: () => void;
  onOpenGuide: () => void;
  onSelectSize: (size: string) => void;
  type: SizeType;
  visible: boolean;
};

const GAP = 12;
const MIN_WIDTH = 72;

/** Returns the width of a size button: four per row if they are wide enough for a finger, else three. */
function getCellWidth(width: number): number {
  const isWide = (width - 3 * GAP) / 4 >= MIN_WIDTH;
  const columns = isWide ? 4 : 3;
  return (width - GAP * (columns - 1)) / columns;
}

/** The sheet to select a size of one type. */
export function OnboardingSizeSelectorModal({ activeValue, type, visible, ...actions }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { onClose, onOpenGuide, onSelectSize } = actions;
  const [width, setWidth] = useState(0);
  const { height } = useWindowDimensions();
  return (
    <BottomSheetModal onRequestClose={onClose} title={i18n.string(type.label)} visible={visible}>
      <View style={styles.heading}>
        <Text letterSpacingPercentage={0.1} type="proxima-2xs">
          {i18n.string(type.label)}
        </Text>
        <PressableText onPress={onOpenGuide} style={styles.link} type="proxima-2xs">
          {i18n.string(keys.pdp.sizeGuide)}
        </PressableText>
      </View>
      <ScrollView
        contentContainerStyle={styles.grid}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        // Keeps the button below visible on short phones.
        style={[styles.sizes, { maxHeight: height / 2 }]}
      >
        {type.sizes.map((size) => {
          const isActive = size === activeValue;
          return (
            <Pressable
              accessibilityLabel={size}
              accessibilityRole="button"
              aria-selected={isActive}
              key={size}
              onPress={() => onSelectSize(size)}
              style={[styles.size, { width: width ? getCellWidth(width) : '25%' }, isActive && styles.active]}
            >
              <Text color={isActive ? '#FFFFFF' : undefined} letterSpacing={0.5} type="proxima-2xs">
                {size}
              </Text>
            </Pressable>
          );
        })}
      </ScrollView>
      <Text style={styles.note} type="proxima-regular-xs">
        {i18n.string(keys.welcome.sizeOverlaySubtext)}
      </Text>
      <CTAButton
        disabled={!activeValue}
        handleOnPress={onClose}
        style={styles.button}
        text={i18n.string(activeValue ? keys.createAccountForm.continue : keys.welcome.selectASize)}
      />
    </BottomSheetModal>
  );
}

const stylesFactory = createStyles(({ iconPrimary, separatorPrimary }) => ({
  heading: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { textDecorationLine: 'underline' },
  sizes: { marginTop: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  size: {
    alignItems: 'center',
    borderColor: separatorPrimary,
    borderWidth: 1,
    height: 42,
    justifyContent: 'center',
  },
  active: { backgroundColor: iconPrimary, borderColor: iconPrimary },
  note: { marginVertical: 18, opacity: 0.5 },
  button: { marginBottom: 18 },
}));
