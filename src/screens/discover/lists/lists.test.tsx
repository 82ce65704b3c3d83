import { PagedList } from '@framework/engagement/containers/PagedList';
import { ViewableItemsChangedFlatList } from '@framework/engagement/containers/ViewableItemsChangedFlatList';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { ScrollableFeed } from './ScrollableFeed';

const list = {
  data: [{ id: 'letter' }],
  flatListRef: () => {},
  keyExtractor: ({ id }: { id: string }) => id,
  renderItem: () => <Text>Send</Text>,
};

test.each([
  ['a free feed', () => <ScrollableFeed {...list} isOnShow />],
  ['a paged one', () => <PagedList {...list} />],
  ['a story', () => <ViewableItemsChangedFlatList {...list} />],
])(
  'after typing in %s, the first press on a button counts, and not only closes the keyboard',
  async (_, draw) => {
    await render(draw());
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 800, width: 390 } } });
    expect(screen.UNSAFE_getByType(ScrollView).props.keyboardShouldPersistTaps).toBe('handled');
  },
);
