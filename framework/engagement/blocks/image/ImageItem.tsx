import { imageField, role } from '@framework/engagement/blocks/fields';
import { toNumber } from '@framework/engagement/render/insets';
import {
  fieldsOf,
  oneOf,
  type Read,
  type ReadFields,
  readBoolean,
  readNumber,
  readText,
} from '@framework/guards/readers';
import { readBoxStyle, readTextStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { StyleSheet, type TextStyle, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { SizedImage } from './SizedImage';
import { useItemPress } from './useItemPress';

const LINES = ['eyebrow', 'header', 'text', 'additional'] as const;

const line = fieldsOf({ value: readText });

/** The text of an image in a grid or carousel. */
const itemTexts = { eyebrow: line, header: line, text: line, additional: line };

export const itemTextStyles = {
  eyebrowStyle: readTextStyle,
  headerStyle: readTextStyle,
  textStyle: readTextStyle,
  additionalStyle: readTextStyle,
};

type ItemTextStyles = ReadFields<typeof itemTextStyles>;

type ItemTextsProps = {
  item: ReadFields<typeof itemTexts>;
  textStyles: ItemTextStyles;
  textAlign?: TextStyle['textAlign'];
};

const ItemTexts = ({ item, textStyles, textAlign }: ItemTextsProps) =>
  LINES.map((line) => {
    const content = item[line]?.value;
    return (
      content && (
        <Text key={line} style={[styles.text, { textAlign }, textStyles[`${line}Style`]]}>
          {content}
        </Text>
      )
    );
  });

/** An image of a grid or carousel. */
export const imageItem = fieldsOf({
  ...itemTexts,
  source: imageField,
  link: readText,
  tag: readText,
  /** Width divided by height. */
  ratio: readNumber,
  showText: readBoolean,
  accessibilityLabel: readText,
  accessibilityRole: role,
  altText: readText,
});

export const imageItemOptions = {
  textAlign: oneOf('auto center justify left right'),
  textPadding: readBoxStyle,
  itemImageRadius: readNumber,
  imagePadding: readNumber,
  backgroundColor: readText,
};

type Props = {
  item: Read<typeof imageItem>;
  options: ReadFields<typeof imageItemOptions>;
  textStyles: ItemTextStyles;
  cid?: string;
  reportsClicks?: boolean;
  style?: ViewStyle;
  /** The style of the text area. */
  textsStyle?: ViewStyle;
};

/** The height of an image without a ratio, as a fraction of the window's height. */
const DEFAULT_HEIGHT_FRACTION = 0.36;

/** An image of a grid or carousel, with its text. */
export function ImageItem({ item, textStyles, options, style, textsStyle, ...owner }: Props) {
  const { accessibilityLabel, altText, showText, source } = item;
  const { imagePadding, itemImageRadius, textAlign, textPadding } = options;
  const label = accessibilityLabel || altText;
  const { follow, isPartOfLink, hasTarget, role, zoomView } = useItemPress(item, owner);
  const { height: windowHeight } = useWindowDimensions();
  const ratio = toNumber(item.ratio);
  const size = ratio ? { aspectRatio: ratio } : { height: windowHeight * DEFAULT_HEIGHT_FRACTION };
  return (
    <>
      {zoomView}
      <Pressable
        accessible={!isPartOfLink && Boolean(label || showText || hasTarget)}
        activeOpacity={0.8}
        onPress={follow}
        role={role}
        style={[styles.item, style]}
      >
        <View style={[size, { padding: imagePadding }]}>
          {source && (
            <SizedImage
              accessibilityLabel={label}
              accessible={false}
              source={source}
              style={[styles.image, { borderRadius: itemImageRadius }]}
            />
          )}
        </View>
        {showText && (
          <View style={[textPadding, textsStyle]}>
            <ItemTexts item={item} textStyles={textStyles} textAlign={textAlign} />
          </View>
        )}
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  item: { overflow: 'hidden' },
  image: { flex: 1 },
  text: { color: '#000' },
});
