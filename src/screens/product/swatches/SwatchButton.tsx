import { useState } from 'react';
import { getTitle } from '@/commerce/products/lookUps';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable';
import { attempt } from '@/core/utilities/attempt';
import type { ProductSwatch } from '@/records/shop/CorlaProduct';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { swatch: ProductSwatch; isSelected: boolean; onSelect: (swatch: ProductSwatch) => unknown };

/** The hit slop around a color. It is narrow at the sides, where the next color is close. */
const SWATCH_HIT_SLOP = { bottom: 8, left: 2, right: 2, top: 8 };

/** A color, as a small round image of its fabric. */
export function SwatchButton({ swatch, isSelected, onSelect }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const [isPending, setPending] = useState(false);
  const select = async () => {
    setPending(true);
    await attempt(() => onSelect(swatch));
    setPending(false);
  };
  if (!swatch.image) return null;
  return (
    <Pressable
      accessibilityLabel={swatch.product}
      accessibilityRole="imagebutton"
      aria-selected={isSelected}
      // `swatch.product` is only a handle or an id, and always English.
      details={[getTitle(swatch.swatch)[1]]}
      hitSlop={SWATCH_HIT_SLOP}
      onPress={select}
      style={[
        styles.ring,
        { borderColor: isSelected ? palette.black : 'transparent', opacity: isPending ? 0.4 : 1 },
      ]}
    >
      <CorlaFastImage source={{ uri: swatch.image }} style={styles.cloth} />
    </Pressable>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  ring: { borderRadius: 12, borderWidth: 1, padding: 2 },
  // Visible until the image has loaded.
  cloth: { backgroundColor: systemBackgroundSecondary, borderRadius: 9, height: 18, width: 18 },
}));
