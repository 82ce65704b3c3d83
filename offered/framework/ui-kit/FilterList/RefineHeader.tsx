import { grays } from '@framework/ui-kit/style/palette';
import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { ApplyButtonProps } from './ApplyButton';
import { CloseButton, type CloseButtonProps } from './CloseButton';
import { levelStyles, textPalette } from './levelStyles';

export type RefineHeaderProps = ApplyButtonProps &
  CloseButtonProps & {
    onClose?: () => void;
    refineText?: string;
    resetText?: string;
    filterHeader?: StyleProp<ViewStyle>;
    filterTitleStyle?: StyleProp<TextStyle>;
    resetButtonStyle?: StyleProp<ViewStyle>;
    resetButtonTextStyle?: StyleProp<TextStyle>;
  };

type Props = RefineHeaderProps & {
  onApply: () => void;
  /** Undefined while there is nothing to reset. */
  onReset?: () => void;
};

const { filterListDefaults: labelKeys, sort } = translationKeys.tarvik;

/** The header of the filter list. It has a close button if the filters can be closed, or else an apply button. */
export function RefineHeader({ onApply, onClose, onReset, ...props }: Props) {
  const [resetLabel, doneLabel] = [kitI18n.string(labelKeys.clearAll), kitI18n.string(labelKeys.done)];
  return (
    <View style={[levelStyles.header, props.filterHeader]}>
      <View style={levelStyles.side}>
        {onReset && (
          <TextButton
            accessibilityLabel={resetLabel}
            onPress={onReset}
            style={props.resetButtonStyle}
            title={props.resetText ?? resetLabel}
            titleStyle={props.resetButtonTextStyle}
          />
        )}
      </View>
      <Text accessibilityRole="header" numberOfLines={1} style={[levelStyles.title, props.filterTitleStyle]}>
        {props.refineText ?? kitI18n.string(sort.actions.refine.actionBtn)}
      </Text>
      <View style={[levelStyles.side, styles.end]}>
        {!onClose && (
          <TextButton
            accessibilityLabel={doneLabel}
            onPress={onApply}
            style={props.applyButtonStyle}
            title={props.applyText ?? doneLabel}
            titleStyle={props.applyButtonTextStyle}
          />
        )}
      </View>
      {onClose && <CloseButton {...props} onClose={onClose} />}
    </View>
  );
}

const TextButton = ({ style, ...button }: ButtonProps) => (
  <Button link palette={textPalette} style={[styles.button, style]} underlayColor={grays.two} {...button} />
);

const styles = StyleSheet.create({
  button: { minHeight: 44, paddingHorizontal: 15 },
  end: { alignItems: 'flex-end' },
});
