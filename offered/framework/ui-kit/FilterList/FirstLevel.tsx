import { grays, palette } from '@framework/ui-kit/style/palette';
import { FloatingButton } from '@offered/framework/ui-kit/SelectableList/FloatingButton';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import type { PropsWithChildren } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ApplyButton } from './ApplyButton';
import { levelStyles, textPalette } from './levelStyles';
import { RefineHeader, type RefineHeaderProps } from './RefineHeader';

export type FirstLevelProps = RefineHeaderProps & {
  /** Floats the reset button over the list instead of placing it in the header. */
  floatingReset?: boolean;
  optionsFooterStyles?: StyleProp<ViewStyle>;
};

type Props = PropsWithChildren<FirstLevelProps> & {
  isHidden: boolean;
  onApply: () => void;
  /** Undefined while there is nothing to reset. */
  onReset?: () => void;
};

/** The list of filters. It stays mounted while it is hidden, so that it keeps its scroll position. */
export function FirstLevel({ children, floatingReset = false, isHidden, onReset, ...props }: Props) {
  const { onClose } = props;
  const floatsReset = floatingReset && onReset;
  const resetLabel = kitI18n.string(translationKeys.tarvik.filterListDefaults.clearAll);
  return (
    <View style={isHidden ? styles.hidden : levelStyles.level}>
      <RefineHeader {...props} onReset={floatingReset ? undefined : onReset} />
      <ScrollView contentContainerStyle={floatsReset && styles.belowReset} style={levelStyles.level}>
        {children}
        {onClose && <View style={[levelStyles.footer, props.optionsFooterStyles]} />}
      </ScrollView>
      {onClose && <ApplyButton {...props} />}
      {floatsReset && (
        <FloatingButton
          accessibilityLabel={resetLabel}
          light
          onPress={onReset}
          palette={textPalette}
          style={[styles.reset, onClose && styles.aboveApply, props.resetButtonStyle]}
          title={props.resetText ?? resetLabel}
          titleStyle={props.resetButtonTextStyle}
          underlayColor={grays.two}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  reset: { backgroundColor: palette.background },
  aboveApply: { bottom: 80 },
  /** Space to scroll the last row out from under the reset button. */
  belowReset: { paddingBottom: 65 },
});
