import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { CorlaHtml } from '@/navigation/page/CorlaHtml/CorlaHtml';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { parseRichText } from '@/screens/product/metafields/parseRichText';
import { lightMode } from '@/theme/palettes';
import { infoTextStyle, noteTextProps } from './infoTextStyles';

/** The editors' note on a product and its description. */
export function DescriptionTab({ product: { descriptionHtml = '', metafields } }: { product: CorlaProduct }) {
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
          <Text {...noteTextProps}>{note}</Text>
        </View>
      ) : null}
      <CorlaHtml bodyStyle={BODY} htmlString={descriptionHtml.trim()} />
    </View>
  );
}

const BODY = { ...infoTextStyle, color: lightMode.textPrimary, lineHeight: 19 };
