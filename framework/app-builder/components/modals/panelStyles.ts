import { StyleSheet } from 'react-native';

const DARK_BLUE = '#041E3A';

/** Shared by the filter modal and the sort modal. */
export const panelStyles = StyleSheet.create({
  panel: { flex: 1 },
  header: { height: 64 },
  close: { width: 60 },
  title: { fontSize: 18, fontWeight: 'bold' },
  filterTitle: { color: DARK_BLUE, fontSize: 17, fontWeight: '600' },
  apply: { backgroundColor: DARK_BLUE, borderRadius: 100 },
  applyText: { color: '#fff', fontSize: 18, fontWeight: '500' },
});
