import { env } from '@framework/env/env';
import { useState } from 'react';
import { Pressable } from '@/components/ui/Pressable';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { SizeChartWebviewModal } from './SizeChartWebviewModal';

type Props = { product: Pick<CorlaProduct, 'slug'>; text: string; type: TextProps['type'] };

/** A link that opens the product's size chart, from the shop's website. */
export function SizeChartLink({ product: { slug }, text, type }: Props) {
  const locale = useLocale();
  const [isOpen, setOpen] = useState(false);
  const shopUrl = locale && env.dataSource.shopify.shop[locale.region].baseUrl;
  return (
    <>
      <Pressable accessibilityRole="link" hitSlop={12} onPress={() => setOpen(true)}>
        <Text style={{ textDecorationLine: 'underline' }} type={type}>
          {text}
        </Text>
      </Pressable>
      {shopUrl && (
        <SizeChartWebviewModal
          onClose={() => setOpen(false)}
          url={`${shopUrl}/collections/corla/products/${encodeURIComponent(slug)}?view=size-chart`}
          visible={isOpen}
        />
      )}
    </>
  );
}
