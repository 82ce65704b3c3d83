import { StyleSheet } from 'react-native';

const STAR = 18;
const half = { flex: 1, overflow: 'hidden', zIndex: 1 } as const;

export const style = StyleSheet.create({
  container: { flexDirection: 'row' },
  star: { color: '#333132', fontSize: STAR, includeFontPadding: false, textAlign: 'center', width: STAR },
  emptyStar: { color: '#e0e1e2' },
  halfStarContainer: { flexDirection: 'row', width: STAR },
  starHalfLeftWrap: half,
  starHalfRightWrap: half,
  starHalfLeft: { left: 0, position: 'absolute' },
  starHalfRight: { left: 0, marginLeft: -10, position: 'absolute' },
});
