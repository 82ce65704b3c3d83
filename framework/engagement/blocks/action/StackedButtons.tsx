import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { type Role, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CTABlock, type CTARecord } from './CTABlock';

type Props = {
  contents?: { topCTA?: CTARecord; bottomCTA?: CTARecord };
  buttonSpacing?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
};

/** Two buttons, one above the other. */
export const StackedButtons = ({
  accessibilityLabel,
  accessibilityRole,
  buttonSpacing,
  containerStyle,
  contents,
}: Props) => (
  <View
    accessible={isAccessible(accessibilityLabel, accessibilityRole)}
    aria-label={accessibilityLabel}
    role={accessibilityRole}
    style={containerStyle}
  >
    <View style={[styles.cell, buttonSpacing]}>
      <CTABlock {...contents?.topCTA} />
    </View>
    <View style={styles.cell}>
      <CTABlock {...contents?.bottomCTA} />
    </View>
  </View>
);

// The buttons share a given height; without one, each has its own.
const styles = StyleSheet.create({ cell: { flexGrow: 1, flexShrink: 1 } });
