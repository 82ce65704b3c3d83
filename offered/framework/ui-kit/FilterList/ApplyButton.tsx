import { palette } from '@framework/ui-kit/style/palette';
import { FloatingButton } from '@offered/framework/ui-kit/SelectableList/FloatingButton';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export type ApplyButtonProps = {
  applyText?: string;
  applyButtonStyle?: StyleProp<ViewStyle>;
  applyButtonTextStyle?: StyleProp<TextStyle>;
};

type Props = ApplyButtonProps & { onApply: () => void };

const DARK = { primary: '#333132', onPrimary: palette.onPrimary };

/** The button that applies the selected filters. It floats over the end of the list. */
export function ApplyButton({ applyButtonStyle, applyButtonTextStyle, applyText, onApply }: Props) {
  const label = kitI18n.string(translationKeys.tarvik.filterListDefaults.apply);
  return (
    <FloatingButton
      accessibilityLabel={label}
      onPress={onApply}
      palette={DARK}
      style={applyButtonStyle}
      title={applyText ?? label}
      titleStyle={applyButtonTextStyle}
    />
  );
}
