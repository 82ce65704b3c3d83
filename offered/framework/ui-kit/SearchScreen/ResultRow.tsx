import { Text } from '@platform/media/text';
import { type StyleProp, type TextStyle, TouchableHighlight, type ViewStyle } from 'react-native';
import { highlightStr } from './highlightStr';
import { style as styles } from './styles';

export type ResultRowProps = {
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
};

type Props = ResultRowProps & { onPress: () => void; title: string; query: string };

/** A row with a search result or a recent search. The part that matches the typed text is highlighted. */
export function ResultRow({ itemStyle, itemTextStyle, onPress, title, query }: Props) {
  return (
    <TouchableHighlight
      accessibilityLabel={`Search ${title}`}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.resultItem, itemStyle]}
      underlayColor="#f8f8f8"
    >
      <Text style={[styles.suggestionTitle, itemTextStyle]}>
        {highlightStr(title, query).map(({ isHighlight, str }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: segments are identified by their position in the title.
          <Text key={index} style={isHighlight && styles.suggestionHighlight}>
            {str}
          </Text>
        ))}
      </Text>
    </TouchableHighlight>
  );
}
