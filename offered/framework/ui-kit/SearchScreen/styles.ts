import { color, grays, palette, types } from '@framework/ui-kit/style/palette';
import { StyleSheet } from 'react-native';

const MARGIN = 15;
const rule = { borderBottomColor: '#eee', borderBottomWidth: 1 };

export const style = StyleSheet.create({
  modalContainer: { backgroundColor: palette.background, flex: 1 },
  searchBarContainer: { ...rule, paddingHorizontal: MARGIN, paddingVertical: 8 },
  resultsContainer: {},
  recentSearchContainer: {
    ...rule,
    alignItems: 'flex-end',
    columnGap: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: MARGIN,
  },
  recentSearch: {
    color: '#999',
    flexShrink: 1,
    fontSize: 12,
    lineHeight: 16,
    paddingBottom: 8,
    paddingTop: 20,
  },
  // The padding is part of the pressable area.
  recentSearchClearText: {
    ...types.caption,
    color: grays.six,
    paddingBottom: 8,
    paddingLeft: 20,
    paddingTop: 20,
  },
  resultItem: {
    ...rule,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: MARGIN,
    paddingVertical: 8,
  },
  suggestionTitle: { ...types.small, color: color.black },
  suggestionHighlight: { fontWeight: 'bold' },
});
