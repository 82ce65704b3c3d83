import { FeedContext, type FeedListProps } from '@framework/engagement/feeds/FeedContext';
import { PagedList } from '@framework/engagement/feeds/PagedList';
import { Posts } from '@framework/engagement/feeds/Posts';
import { NestedList } from '@platform/controls/nestedList';
import { useReportLoading } from '@platform/layout/loadingContext';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, ScrollView, Text } from 'react-native';
import { PostGhost } from './PostGhost';
import { ScrollableFeed } from './ScrollableFeed';

jest.useFakeTimers();

const list: FeedListProps = {
  data: [{ id: 'letter' }],
  keyExtractor: ({ id = '' }) => id,
  renderItem: () => <Text>Send</Text>,
};

test.each([
  ['a feed with posts of any height', () => <ScrollableFeed {...list} isVisible />],
  ['a paged feed', () => <PagedList {...list} />],
  ['a story', () => <Posts content={{}} />],
])(
  'handles the first press on a button after typing in %s, instead of only closing the keyboard',
  async (_, createUi) => {
    await render(createUi());
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 800, width: 390 } } });
    expect(screen.UNSAFE_getByType(ScrollView).props.keyboardShouldPersistTaps).toBe('handled');
  },
);

test('snaps a page into place after a nested list has moved it', async () => {
  const scrollToOffset = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation();
  const inner = <NestedList data={['Linen']} renderItem={({ item }) => <Text>{item}</Text>} />;
  await render(<PagedList {...list} height={800} renderItem={() => inner} />);
  const [pages, innerList] = screen.UNSAFE_getAllByType(ScrollView);
  const move = (y: number) =>
    fireEvent.scroll(pages as never, {
      nativeEvent: {
        contentOffset: { y },
        contentSize: { height: 1600 },
        layoutMeasurement: { height: 800 },
      },
    });
  await move(500);
  await fireEvent(innerList as never, 'scrollEndDrag', { nativeEvent: {} });
  await move(550);
  await act(() => jest.advanceTimersByTime(100));
  expect(scrollToOffset).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(100));
  expect(scrollToOffset.mock.calls).toEqual([[{ animated: true, offset: 800 }]]);
});

test('the posts of a feed are not rendered again when the shopper opens one of them', async () => {
  const renderItem = jest.fn(() => <Text>Send</Text>);
  const feed = (isVisible: boolean) => (
    <ScrollableFeed {...list} isVisible={isVisible} renderItem={renderItem} />
  );
  await render(feed(true));
  await fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 800, width: 390 } } });
  screen.getByText('Send');
  renderItem.mockClear();
  await screen.rerender(feed(false));
  expect(renderItem).not.toHaveBeenCalled();
});

function LoadingPage() {
  useReportLoading({ isLoading: true });
  return null;
}

test('a visible post stays visible while a new page above it loads', async () => {
  const renderItem: FeedListProps['renderItem'] = ({ item }) =>
    item.id === 'page' ? <LoadingPage /> : <Text>Send</Text>;
  const feed = (...pages: { id: string; private_type: string }[]) => (
    <ScrollableFeed {...list} data={[...pages, ...list.data]} isVisible renderItem={renderItem} />
  );
  await render(feed());
  await fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 800, width: 390 } } });
  await fireEvent(screen.getByText('Send'), 'layout', { nativeEvent: { layout: { height: 100 } } });
  await screen.rerender(feed({ id: 'page', private_type: 'CreateContent' }));
  expect(screen.getByText('Send')).toBeVisible();
  // Further skeletons would cover it.
  expect(screen.UNSAFE_getByType(PostGhost).props.count).toBe(1);
});

test('does not render pages again when the shopper swipes', async () => {
  const renderItem = jest.fn(() => <Text>Send</Text>);
  await render(<PagedList {...list} height={800} renderItem={renderItem} />);
  renderItem.mockClear();
  const { onViewableItemsChanged } = screen.UNSAFE_getByType(FlatList).props;
  await act(() => onViewableItemsChanged({ viewableItems: [{ index: 1 }] }));
  expect(renderItem).not.toHaveBeenCalled();
});

test('keeps the blocks of a story visible, though they have no IDs', async () => {
  const content = { private_blocks: ['One', 'Two'].map((text) => ({ private_type: 'Text', text })) };
  await render(
    <FeedContext value={{ renderFeed: (story) => <ScrollableFeed {...story} isVisible /> }}>
      <Posts content={content} />
    </FeedContext>,
  );
  await fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 800, width: 390 } } });
  // The list checks again which posts are near the screen.
  await act(() => jest.advanceTimersByTime(600));
  expect(screen.getAllByText(/One|Two/)).toHaveLength(2);
});
