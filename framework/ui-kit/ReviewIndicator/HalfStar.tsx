import { StyleSheet, View } from 'react-native';
import { Star, type StarProps } from './Star';
import { style as sheet } from './styles';

type Props = { itemSize?: number; full: StarProps; empty: StarProps };

/** The left half of a full star beside the right half of an empty one. */
export const HalfStar = ({ empty, full, itemSize }: Props) => (
  <View
    style={[sheet.halfStarContainer, itemSize ? { height: itemSize * 1.2, width: itemSize } : styles.height]}
  >
    <View style={sheet.starHalfLeftWrap}>
      <Star {...full} style={[full.style, sheet.starHalfLeft]} />
    </View>
    <View style={sheet.starHalfRightWrap}>
      <Star
        {...empty}
        style={[empty.style, sheet.starHalfRight, itemSize ? { marginLeft: -itemSize / 2 } : undefined]}
      />
    </View>
  </View>
);

/** Gives the half star a height. Its two halves have absolute positions, and would leave it at 0. */
const styles = StyleSheet.create({ height: { minHeight: 21 } });
