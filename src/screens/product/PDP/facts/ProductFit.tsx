import { Text } from '@/components/ui/Text/Text';
import { getFootwearSizeMessage } from '@/core/utilities/footwear';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** The line that tells how a product fits. */
export function ProductFit({ product: { metafields, tags = [], title } }: { product: CorlaProduct }) {
  const fit =
    getFootwearSizeMessage(title, tags) || metafields?.fit_language || i18n.string(keys.pdp.standardFit);
  return (
    <Text style={{ marginVertical: 15 }} type="proxima-2xs">
      {`${i18n.string(keys.pdp.fit)} `}
      <Text fontSize={10} letterSpacing={0.5} type="proxima-xs">
        {fit}
      </Text>
    </Text>
  );
}
