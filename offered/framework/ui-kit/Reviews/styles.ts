import { StyleSheet } from 'react-native';

const GREY = '#555';

/** A small image with a text beside it, which may wrap. */
export const imageWithText = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 5 },
  text: { flexShrink: 1 },
});

export const reviewItem = StyleSheet.create({
  container: { flexDirection: 'column', padding: 10 },
  row: { marginBottom: 8 },
  indicator: { marginBottom: 2, marginLeft: -3 },
  title: { fontWeight: 'bold' },
  user: { color: GREY },
  verified: { color: '#c45500', fontSize: 12, fontWeight: 'bold' },
  recommended: { color: 'black', fontSize: 15 },
  helpful: { color: GREY, fontSize: 14 },
  button: { marginRight: 10, marginTop: 8, width: 120 },
  syndicatedLabel: { color: '#767676', fontSize: 13 },
});

export const reviewsSummary = StyleSheet.create({
  container: { flexDirection: 'column', padding: 10 },
  row: { alignItems: 'flex-end', flexDirection: 'row', flexWrap: 'wrap', marginBottom: 5 },
  averageStyle: { marginLeft: 10 },
  countStyle: {},
  recommendStyle: { marginTop: 10 },
});
