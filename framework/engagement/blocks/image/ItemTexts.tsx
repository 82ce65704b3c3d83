import { fieldsOf, type ReadFields, readText } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import { StyleSheet, type TextStyle } from 'react-native';

const LINES = ['eyebrow', 'header', 'text', 'additional'] as const;

const line = fieldsOf({ value: readText });

/** The text of an image in a grid or carousel. */
export const itemTexts = { eyebrow: line, header: line, text: line, additional: line };

export const itemTextStyles = {
  eyebrowStyle: readTextStyle,
  headerStyle: readTextStyle,
  textStyle: readTextStyle,
  additionalStyle: readTextStyle,
};

export type ItemTextStyles = ReadFields<typeof itemTextStyles>;

type Props = {
  item: ReadFields<typeof itemTexts>;
  textStyles: ItemTextStyles;
  textAlign?: TextStyle['textAlign'];
};

export const ItemTexts = ({ item, textStyles, textAlign }: Props) =>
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

const styles = StyleSheet.create({ text: { color: '#000' } });
