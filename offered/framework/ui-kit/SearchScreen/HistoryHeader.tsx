import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { style as styles } from './styles';

export type HistoryHeaderProps = {
  recentTitle?: string;
  clearButtonText?: string;
  recentTitleWrap?: StyleProp<ViewStyle>;
  recentTitleStyle?: StyleProp<TextStyle>;
  clearButtonWrap?: StyleProp<ViewStyle>;
  clearButtonStyle?: StyleProp<TextStyle>;
};

export type HistoryLabels = { clear: string; clearLabel: string; recentSearches: string };

type Props = HistoryHeaderProps & { onClear: () => void; labels: HistoryLabels };

export function HistoryHeader({
  clearButtonStyle,
  clearButtonText,
  clearButtonWrap,
  onClear,
  recentTitle,
  recentTitleStyle,
  recentTitleWrap,
  labels,
}: Props) {
  return (
    <View style={[styles.recentSearchContainer, recentTitleWrap]}>
      <Text style={[styles.recentSearch, recentTitleStyle]}>
        {recentTitle || `${labels.recentSearches}:`}
      </Text>
      <Pressable
        accessibilityLabel={labels.clearLabel}
        accessibilityRole="button"
        onPress={onClear}
        style={clearButtonWrap}
      >
        <Text style={[styles.recentSearchClearText, clearButtonStyle]}>
          {clearButtonText || labels.clear}
        </Text>
      </Pressable>
    </View>
  );
}
