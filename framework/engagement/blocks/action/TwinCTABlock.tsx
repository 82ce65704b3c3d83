import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CTABlock, type CTARecord } from './CTABlock';

type Props = Pick<CTARecord, 'containerStyle' | 'feedType' | 'plausibleService'> & {
  contents?: { leftCTA?: CTARecord; rightCTA?: CTARecord };
  buttonSpacing?: StyleProp<ViewStyle>;
};

/** Two buttons side by side. */
export const TwinCTABlock = ({
  buttonSpacing,
  containerStyle,
  contents,
  feedType,
  plausibleService,
}: Props) => (
  <View style={[styles.row, containerStyle]}>
    <View style={styles.cell}>
      <CTABlock feedType={feedType} {...contents?.leftCTA} plausibleService={plausibleService} />
    </View>
    <View style={[styles.cell, buttonSpacing]}>
      <CTABlock feedType={feedType} {...contents?.rightCTA} plausibleService={plausibleService} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  cell: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
});
