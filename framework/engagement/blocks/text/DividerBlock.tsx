import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { toNumber } from '@framework/engagement/render/insets';
import { type ColorValue, type Role, type StyleProp, View, type ViewStyle } from 'react-native';

export type DividerRecord = {
  options?: { thickness?: number | string; color?: ColorValue };
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
};

/** A line across the post. */
export const DividerBlock = ({
  accessibilityLabel,
  accessibilityRole,
  containerStyle,
  options,
}: DividerRecord) => (
  <View
    accessible={isAccessible(accessibilityLabel, accessibilityRole)}
    style={[containerStyle, WHOLE_WIDTH]}
  >
    <View
      aria-label={accessibilityLabel}
      role={accessibilityRole}
      style={{ backgroundColor: options?.color, height: toNumber(options?.thickness) }}
    />
  </View>
);

const WHOLE_WIDTH = { width: '100%' } as const;
