import { StyleSheet } from 'react-native';

export const style = StyleSheet.create({
  horizontalListContainer: { flexDirection: 'row' },
  horizontalLeft: { width: 100 },
  horizontalRight: { flex: 1, paddingLeft: 10 },
  label: { paddingTop: 10 },
});
