import { View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { useRetainedState } from '@/components/ui/PageContent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { createStyles, useStyles } from '@/theme/styles';
import { DescriptionTab } from './DescriptionTab';
import { ShippingTab } from './ShippingTab';
import { SizeAndFitTab } from './SizeAndFitTab';

export const INFO_TABS = {
  description: 'description',
  sizeAndFit: 'sizeAndFit',
  shippingAndReturns: 'shippingAndReturns',
} as const;

const tabs = [INFO_TABS.description, INFO_TABS.sizeAndFit, INFO_TABS.shippingAndReturns];

const contents = {
  description: DescriptionTab,
  sizeAndFit: SizeAndFitTab,
  shippingAndReturns: ShippingTab,
};

const NARROW_WIDTH = 360;

/** Product information in three tabs: description, size and fit, shipping and returns. */
export function PDPInfoTabView({ product }: { product: CorlaProduct }) {
  const { palette, styles } = useStyles(stylesFactory);
  const [selected, setSelected] = useRetainedState<keyof typeof INFO_TABS>('info', INFO_TABS.description);
  const Content = contents[selected];
  // On the narrowest phones the titles barely fit side by side.
  const isNarrow = useScreenDimensions().screenWidth < NARROW_WIDTH;
  return (
    <View>
      <View accessibilityRole="tablist" style={[styles.bar, { columnGap: isNarrow ? 4 : 12 }]}>
        {tabs.map((key) => (
          <Pressable
            accessibilityRole="tab"
            aria-selected={key === selected}
            key={key}
            onPress={() => setSelected(key)}
            style={[styles.tab, key !== selected && styles.inactive]}
          >
            <Text letterSpacing={isNarrow ? 0 : 1} lineHeight={14} numberOfLines={1} type="proxima-bold-xs">
              {i18n.string(keys.pdp.infoTabs[key])}
            </Text>
          </Pressable>
        ))}
      </View>
      <Divider color={palette.iconStrokeSelected} />
      <Content product={product} />
    </View>
  );
}

const stylesFactory = createStyles({
  // Larger text wraps to a second row.
  bar: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  tab: { height: 40, justifyContent: 'center' },
  inactive: { opacity: 0.35 },
});
