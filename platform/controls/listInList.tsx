import { createContext, type Ref, use } from 'react';
import { FlatList, type FlatListProps, VirtualizedList } from 'react-native';

const { contextType: AroundList = createContext<unknown>(undefined) } = VirtualizedList;

/**
 * Settles the surrounding pager on the nearest page after a swipe inside a page. At the end of the inner list, Android
 * lets the swipe move the pages too, and then leaves them halfway.
 */
export const SettlePages = createContext(() => {});

/**
 * A list that scrolls by itself, even inside another list. By default, React Native treats it as a part of the outer
 * list: it doesn't scroll, and a horizontal one stacks its items vertically.
 */
export function ListInList<T>(list: FlatListProps<T> & { ref?: Ref<FlatList<T>> }) {
  const settlePages = use(SettlePages);
  return (
    // Makes the inner list believe that the outer one scrolls the other way.
    <AroundList value={{ horizontal: !list.horizontal }}>
      <FlatList
        keyboardShouldPersistTaps="handled"
        // Otherwise the outer list handles all swipes on Android.
        nestedScrollEnabled
        onScrollEndDrag={settlePages}
        {...list}
      />
    </AroundList>
  );
}
