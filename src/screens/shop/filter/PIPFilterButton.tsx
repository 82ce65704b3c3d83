import { type Ref, use } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { Divider } from '@/components/ui/Divider';
import { Gap } from '@/components/ui/Gap';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { createStyles, usePalette, useStyles } from '@/theme/styles';
import { FilterIcon } from './icons';
import { PIPSortFilter } from './PIPSortFilter';

type Props = {
  /** The animated style of the space that the tab bar takes. */
  animatedBottomGapStyle?: AnimatedStyle<StyleProp<ViewStyle>>;
  /** Called when the sheet has closed. */
  onClose?: () => void;
  ref?: Ref<View>;
};

/** Opens the sheet to sort and filter a page's products. */
export function FilterRow({ onClose, ref }: Pick<Props, 'onClose' | 'ref'>) {
  const { palette, styles } = useStyles(stylesFactory);
  const { productIndex, refinements, updateRefinements, updateSortBy } = use(PIPDataContext);
  const count = Object.values(refinements).flat().length;
  const { title, titleWithFilterNum } = keys.pip.filterAndSort;

  const openSheet = () => {
    if (!productIndex) return;
    const sheetProps = { productIndex, refinements, updateRefinements, updateSortBy };
    showModal(PIPSortFilter, sheetProps).catch(logError).then(onClose);
  };
  return (
    <Pressable
      accessibilityLabel={i18n.string(title)}
      accessibilityRole="button"
      details={[count > 0 && String(count)]}
      onPress={openSheet}
      ref={ref}
      style={styles.row}
    >
      <Text type="proxima-medium-2xs">
        {count ? i18n.string(titleWithFilterNum, { count }) : i18n.string(title)}
      </Text>
      <FilterIcon color={palette.iconPrimary} height={14} width={14} />
    </Pressable>
  );
}

/** The bar below a product list that opens the sheet to sort and filter. */
export function PIPFilterButton({ animatedBottomGapStyle, ...row }: Props) {
  const { iconPrimary } = usePalette();
  return (
    <>
      <Divider color={iconPrimary} />
      <FilterRow {...row} />
      <Divider color={iconPrimary} />
      <Animated.View style={animatedBottomGapStyle} />
      <Gap height={24} />
    </>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  row: {
    alignItems: 'center',
    backgroundColor: systemBackgroundPrimary,
    flexDirection: 'row',
    height: 44,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
}));
