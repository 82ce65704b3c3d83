import { cleanFontSize } from '@framework/engagement/render/blockHelpers';
import { toText } from '@framework/engagement/render/fillText';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

const LINES = ['eyebrow', 'header', 'text', 'additional'] as const;

type Line = (typeof LINES)[number];

/** The texts of a picture in a grid or a carousel. */
export type ItemTextRecords = { readonly [line in Line]?: { value?: string } };

export type ItemTextStyles = { readonly [line in Line as `${line}Style`]?: StyleProp<TextStyle> };

type Props = { item: ItemTextRecords; look: ItemTextStyles; textAlign?: TextStyle['textAlign'] };

export const ItemTexts = ({ item, look, textAlign }: Props) =>
  LINES.map((line) => {
    const words = toText(item[line]?.value);
    return (
      words && (
        <Text key={line} style={[styles.text, { textAlign }, cleanFontSize(look[`${line}Style`])]}>
          {words}
        </Text>
      )
    );
  });

const styles = StyleSheet.create({ text: { color: '#000' } });
