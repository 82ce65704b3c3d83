import { useState } from 'react';
import { getTitle } from '@/commerce/products/lookUps';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { attempt } from '@/core/utilities/attempt';
import type { ProductSwatch } from '@/records/shop/CorlaProduct';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { swatch: ProductSwatch; isSelected: boolean; onSelect: (swatch: ProductSwatch) => unknown };

/** The area around a color that can be pressed, too. It is narrow at the sides, where the next color is close. */
const AROUND = { bottom: 8, left: 2, right: 2, top: 8 };

/** One color, as a small round image of its cloth. */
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
      // The label is a handle or an id, and in English everywhere.
      details={[getTitle(swatch.swatch)[1]]}
      hitSlop={AROUND}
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
  // The ground is seen until the image has loaded.
  cloth: { backgroundColor: systemBackgroundSecondary, borderRadius: 9, height: 18, width: 18 },
}));
