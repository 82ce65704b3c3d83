import { View } from 'react-native';
import { LinkText } from '@/components/ui/LinkText';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { fonts } from '@/theme/fonts';
import { infoTextStyle } from './infoTextStyles';

const { ca, eu, faq1, faq2, faq3, jp, us } = keys.pdp.shippingAndReturns;

const worldwide = [us.shipping1, us.shipping2, us.madeToOrder, us.returns, faq1];

const getParagraphs = (isFinalSale: boolean): Record<REGION, readonly string[]> => ({
  CA: [ca.shipping, ca.madeToOrder, isFinalSale ? ca.finalSale : ca.returns],
  EU: [eu.shipping, eu.madeToOrder, eu.returns, faq1],
  GB: worldwide,
  JP: [jp.shipping, jp.madeToOrder, jp.returns, faq1],
  US: worldwide,
});

/** Shipping and returns in the shopper's region. */
export function ShippingTab({ product }: { product: CorlaProduct }) {
  const { push } = useNavigator();
  const { region = REGION.WW } = useLocale() ?? {};
  const isFinalSale = product.tags?.some((tag) => tag.includes(PRODUCT_TAGS.finalSale)) ?? false;
  return (
    <View style={{ paddingVertical: 12, rowGap: 24 }}>
      {getParagraphs(isFinalSale)[region].map((key) => (
        <LinkText
          key={key}
          links={[
            i18n.string(key),
            ...(key === faq1
              ? [{ text: i18n.string(faq2), onLinkPress: () => push('/faq') }, i18n.string(faq3)]
              : []),
          ]}
          linkTextStyle={[infoTextStyle, { fontFamily: fonts['secondary-bold'], fontWeight: '700' }]}
          textStyle={infoTextStyle}
        />
      ))}
    </View>
  );
}
