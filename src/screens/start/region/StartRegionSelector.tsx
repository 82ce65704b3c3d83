import { lazyComponent } from '@platform/network/lazyComponent';
import { useRef, useState } from 'react';
import { Image, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import type { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { changeRegion } from './changeRegion';
import { type AnchorRect, measureAnchor } from './measureAnchor';
import { getRegionName } from './regionNames';

/** The card of regions. Lazy: its code loads when it is first opened. */
export const RegionCard = lazyComponent(async () => ({
  default: (await import('./RegionPopover')).RegionPopover,
}));

/** The button with the current region, which opens the card to change it. */
export function StartRegionSelector() {
  const { palette, styles } = useStyles(stylesFactory);
  const locale = useLocale();
  const triggerRef = useRef<View>(null);
  const { handleOnPress: change, loading: isChanging } = useAction('change-region', changeRegion);
  const [isOpen, setOpen] = useState(false);
  const [card, setCard] = useState<{ anchorRect?: AnchorRect }>();

  const open = async () => {
    setCard({ anchorRect: await measureAnchor(triggerRef) });
    setOpen(true);
  };

  const select = (region: REGION) => {
    setOpen(false);
    if (region !== locale?.region) change(region);
  };

  if (!locale) return null;
  const { region, regionIcon } = locale;
  const name = getRegionName(region);
  return (
    <>
      <Pressable
        accessibilityHint={i18n.string(keys.id.region.switchRegions)}
        accessibilityLabel={name}
        accessibilityRole="button"
        aria-expanded={isOpen}
        disabled={isChanging}
        onPress={open}
        style={[styles.touchArea, isChanging && styles.disabled]}
      >
        <View ref={triggerRef} style={styles.trigger}>
          <Image source={regionIcon} style={styles.flag} />
          <Text
            fontSize={9}
            fontWeight="600"
            letterSpacingPercentage={0.1}
            lineHeight={9}
            type="proxima-medium-2xs"
          >
            {name}
          </Text>
          <Image source={assetsImages.arrowDown} style={styles.caret} tintColor={palette.iconPrimary} />
        </View>
      </Pressable>
      {card && (
        <RegionCard
          anchorRect={card.anchorRect}
          onClose={() => setOpen(false)}
          onSelect={select}
          selected={region}
          visible={isOpen}
        />
      )}
    </>
  );
}

const stylesFactory = createStyles({
  // Enlarges the touch area around the text.
  touchArea: { margin: -HIT_SLOP.top, padding: HIT_SLOP.top },
  trigger: { alignItems: 'center', flexDirection: 'row', gap: 5 },
  disabled: { opacity: 0.5 },
  flag: { height: 13, width: 13 },
  caret: { height: 7, width: 11 },
});
