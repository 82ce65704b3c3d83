import { View } from 'react-native';
import { BulletLine } from '@/components/ui/BulletLine';
import { Text } from '@/components/ui/Text/Text';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { parseRichText } from '@/screens/product/metafields/parseRichText';
import { SizeChartLink } from '@/screens/product/sizes/SizeChartLink';
import { noteTextProps } from './infoTextStyles';

const isString = g.string();

/** Parses size notes, which are either rich text or a JSON list of strings. */
function parseNotes(text: string | undefined): string[] {
  const parseList = () => parseJSON(text, g.array(), { ignoreError: true })?.filter(isString);
  return parseRichText(text) ?? parseList() ?? [];
}

/** Notes on a product's sizes, and a link to its size chart. */
export function SizeAndFitTab({ product }: { product: CorlaProduct }) {
  const { metafields, vendor } = product;
  const notes = parseNotes(metafields?.size_description);
  const { itemFitsTTS, seeProductDescriptionForSizing } = keys.pdp;
  const isOwnBrand = vendor?.toLowerCase() === 'corla';
  return (
    <View style={{ paddingVertical: 12, rowGap: 12 }}>
      {notes.length ? (
        <View>
          {notes.map((note, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: notes are never reordered.
            <BulletLine key={index} type={noteTextProps.type}>
              <Text {...noteTextProps}>{cleanText(note)}</Text>
            </BulletLine>
          ))}
        </View>
      ) : (
        <Text {...noteTextProps}>
          {i18n.string(isOwnBrand ? seeProductDescriptionForSizing : itemFitsTTS)}
        </Text>
      )}
      <SizeChartLink product={product} text={i18n.string(keys.pdp.viewSizeGuide)} type="proxima-xs" />
    </View>
  );
}
