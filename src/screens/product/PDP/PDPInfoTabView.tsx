import { View } from 'react-native';
import { BulletLine } from '@/components/ui/BulletLine';
import { Divider } from '@/components/ui/Divider';
import { LinkText } from '@/components/ui/LinkText';
import { useRetainedState } from '@/components/ui/PageContent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { REGION } from '@/core/enums/regions';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { useLocale } from '@/core/locale/useLocale';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { CorlaHtml } from '@/navigation/page/CorlaHtml/CorlaHtml';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { parseRichText } from '@/screens/product/parseRichText';
import { SizeChartLink } from '@/screens/product/sizes/SizeChartLink';
import { fonts } from '@/theme/fonts';
import { lightMode } from '@/theme/palettes';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { product: CorlaProduct };

const TEXT_STYLE = { fontFamily: fonts.secondary, fontSize: 12, letterSpacing: 0.5, lineHeight: 18 };
const HTML_STYLE = { ...TEXT_STYLE, color: lightMode.textPrimary, lineHeight: 19 };
/** Notes keep their letter case. */
const noteProps = { letterSpacing: 0.5, textTransform: 'none', type: 'proxima-xs' } as const;

/** The editors' note on a product and its description. */
function DescriptionTab({ product: { descriptionHtml = '', metafields } }: Props) {
  const note =
    parseRichText(metafields?.editor_notes_new)?.filter(Boolean).map(cleanText).join('\n') ??
    metafields?.editor_s_note?.trim();
  return (
    <View style={{ paddingVertical: 12, rowGap: 36 }}>
      {note ? (
        <View>
          <Text letterSpacing={0.5} textTransform="none" type="proxima-bold-xs">
            {i18n.string(keys.pdp.editorsNote)}
          </Text>
          <Text {...noteProps}>{note}</Text>
        </View>
      ) : null}
      <CorlaHtml bodyStyle={HTML_STYLE} htmlString={descriptionHtml.trim()} />
    </View>
  );
}

/** Notes on a product's sizes, and a link to its size chart. */
function SizeAndFitTab({ product }: Props) {
  const { metafields, vendor } = product;
  const text = metafields?.size_description;
  const notes =
    parseRichText(text) ?? parseJSON(text, g.array(), { ignoreError: true })?.filter(g.string()) ?? [];
  const { itemFitsTTS, seeProductDescriptionForSizing } = keys.pdp;
  const isOwnBrand = vendor?.toLowerCase() === 'corla';
  return (
    <View style={{ paddingVertical: 12, rowGap: 12 }}>
      {notes.length ? (
        <View>
          {notes.map((note, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: notes are never reordered.
            <BulletLine key={index} type={noteProps.type}>
              <Text {...noteProps}>{cleanText(note)}</Text>
            </BulletLine>
          ))}
        </View>
      ) : (
        <Text {...noteProps}>{i18n.string(isOwnBrand ? seeProductDescriptionForSizing : itemFitsTTS)}</Text>
      )}
      <SizeChartLink product={product} text={i18n.string(keys.pdp.viewSizeGuide)} type="proxima-xs" />
    </View>
  );
}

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
function ShippingTab({ product }: Props) {
  const { push } = useNavigator();
  const { region = REGION.WW } = useLocale() ?? {};
  const isFinalSale = product.tags?.some((tag) => tag.includes(PRODUCT_TAGS.finalSale)) ?? false;
  const faqLink = [{ text: i18n.string(faq2), onLinkPress: () => push('/faq') }, i18n.string(faq3)];
  return (
    <View style={{ paddingVertical: 12, rowGap: 24 }}>
      {getParagraphs(isFinalSale)[region].map((key) => (
        <LinkText
          key={key}
          links={[i18n.string(key), ...(key === faq1 ? faqLink : [])]}
          linkTextStyle={{ ...TEXT_STYLE, fontFamily: fonts['secondary-bold'], fontWeight: '700' }}
          textStyle={TEXT_STYLE}
        />
      ))}
    </View>
  );
}

const contents = {
  description: DescriptionTab,
  sizeAndFit: SizeAndFitTab,
  shippingAndReturns: ShippingTab,
};

const tabs = ['description', 'sizeAndFit', 'shippingAndReturns'] as const;

const NARROW_WIDTH = 360;

/** Product information in three tabs: description, size and fit, shipping and returns. */
export function PDPInfoTabView({ product }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const [selected, setSelected] = useRetainedState<keyof typeof contents>('info', 'description');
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
