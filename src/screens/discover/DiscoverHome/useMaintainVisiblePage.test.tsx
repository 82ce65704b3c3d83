import { renderHook } from '@testing-library/react-native';
import { useMaintainVisiblePage } from './useMaintainVisiblePage';

type Feed = [pages: string, height: number];

test.each<[what: string, visibleIndex: number, first: Feed, second: Feed, scrolls: number[]]>([
  ['a new page is inserted before it', 2, ['ABCD', 800], ['NABCD', 800], [2400]],
  ['a page before it is removed', 2, ['ABCD', 800], ['BCD', 800], [800]],
  ['it replaced a removed page', 2, ['ABD', 800], ['NABD', 800], [2400]],
  ['the pages are shorter while the shopper is in a store', 2, ['ABCD', 750], ['ABCD', 800], [1500, 1600]],
  ['it is the first one', 0, ['NABCD', 800], ['NABCD', 750], []],
])('the current page stays visible when %s', async (_what, index, first, second, scrolls) => {
  const scrollToOffset = jest.fn();
  const render = ([pages, height]: Feed) => ({
    data: [...pages],
    flatListRef: () => {},
    height,
    keyExtractor: (page: string) => page,
  });
  const { rerender, result } = await renderHook(useMaintainVisiblePage<string>, {
    initialProps: render(['ABCD', 800]),
  });
  result.current.flatListRef({ scrollToOffset });
  result.current.onPageScroll(index);
  for (const feed of [first, second]) await rerender(render(feed));
  expect(scrollToOffset.mock.calls.map(([{ offset }]) => offset)).toEqual(scrolls);
});
