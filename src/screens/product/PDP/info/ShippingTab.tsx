import { View } from 'react-native';
import { LinkText } from '@/components/ui/LinkText/LinkText';
import { Text } from '@/components/ui/Text/Text';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasTag } from '@/screens/product/PDP/hasTag';
import { fonts } from '@/theme/fonts';
import { infoText } from './infoText';

const { ca, eu, faq1, faq2, faq3, jp, us } = keys.pdp.shippingAndReturns;

const worldwide = [us.shipping1, us.shipping2, us.madeToOrder, us.returns];

const getParagraphs = (isFinal: boolean): Record<REGION, readonly string[]> => ({
  CA: [ca.shipping, ca.madeToOrder, isFinal ? ca.finalSale : ca.returns],
  EU: [eu.shipping, eu.madeToOrder, eu.returns],
  GB: worldwide,
  JP: [jp.shipping, jp.madeToOrder, jp.returns],
  US: worldwide,
});

/** The tab about shipping and returns in the shopper's region. */
export function ShippingTab({ product }: { product: CorlaProduct }) {
  const { push } = useNavigator();
  const { region = REGION.WW } = useLocale() ?? {};
  return (
    <View style={{ paddingVertical: 12, rowGap: 24 }}>
      {getParagraphs(hasTag(product, PRODUCT_TAGS.finalSale))[region].map((key) => (
        <Text key={key} style={infoText}>
          {i18n.string(key)}
        </Text>
      ))}
      {region !== REGION.CA && (
        <LinkText
          links={[
            i18n.string(faq1),
            { text: i18n.string(faq2), onLinkPress: () => push('/faq') },
            i18n.string(faq3),
          ]}
          linkTextStyle={[infoText, { fontFamily: fonts['secondary-bold'], fontWeight: '700' }]}
          textStyle={infoText}
        />
      )}
    </View>
  );
}
