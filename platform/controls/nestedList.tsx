import { createContext, type Ref, use } from 'react';
import { FlatList, type FlatListProps, VirtualizedList } from 'react-native';

const { contextType: ParentListContext = createContext<unknown>(undefined) } = VirtualizedList;

/**
 * Snaps the parent pager to the nearest page after a swipe inside a page. At the end of the inner list, Android also
 * moves the pager, and leaves it between two pages.
 */
export const SnapToPageContext = createContext(() => {});

/**
 * A list that scrolls independently, even inside another list. By default, React Native treats it as a part of the
 * outer list: it doesn't scroll, and a horizontal one stacks its items vertically.
 */
export function NestedList<T>(list: FlatListProps<T> & { ref?: Ref<FlatList<T>> }) {
  const snapToPage = use(SnapToPageContext);
  return (
    // Simulates a parent list with the other orientation, so that React Native lets this one scroll.
    <ParentListContext value={{ horizontal: !list.horizontal }}>
      <FlatList
        keyboardShouldPersistTaps="handled"
        // Otherwise the outer list handles all swipes on Android.
        nestedScrollEnabled
        onScrollEndDrag={snapToPage}
        {...list}
      />
    </ParentListContext>
  );
}
