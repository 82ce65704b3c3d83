import { palette } from '@framework/ui-kit/style/palette';
import { Button } from '@offered/framework/ui-kit/Button/Button';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

type Props = {
  onFilterPress?: () => void;
  onSortPress?: () => void;
  style?: StyleProp<ViewStyle>;
  filterButtonStyle?: StyleProp<ViewStyle>;
  filterButtonTextStyle?: StyleProp<TextStyle>;
  sortButtonStyle?: StyleProp<ViewStyle>;
  sortButtonTextStyle?: StyleProp<TextStyle>;
};

const { filter, sort } = translationKeys.tarvik.sort.actions;
const WHITE = { primary: palette.background, onPrimary: palette.onBackground };

/** Two buttons that open a list's filters and its sort options. */
export const RefineActionBar = ({ onFilterPress, onSortPress, style, ...rest }: Props) => (
  <View style={[styles.row, style]}>
    <Button
      onPress={() => onFilterPress?.()}
      palette={WHITE}
      style={[styles.button, rest.filterButtonStyle]}
      title={kitI18n.string(filter.actionBtn)}
      titleStyle={[styles.text, rest.filterButtonTextStyle]}
    />
    <Button
      onPress={() => onSortPress?.()}
      palette={WHITE}
      style={[styles.button, styles.secondButton, rest.sortButtonStyle]}
      title={kitI18n.string(sort.actionBtn)}
      titleStyle={[styles.text, rest.sortButtonTextStyle]}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  button: { flex: 1, height: 40 },
  secondButton: { marginLeft: 10 },
  text: { fontSize: 16 },
});
