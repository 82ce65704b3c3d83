import { createContext, type Ref, use } from 'react';
import { FlatList, type FlatListProps, VirtualizedList } from 'react-native';

const { contextType: AroundList = createContext<unknown>(undefined) } = VirtualizedList;

/**
 * Turns the pages around a part to the nearest one, once a finger has left what scrolls there. At its end, Android has such
 * a finger move the pages, too, and then leaves them where they are.
 */
export const SettlePages = createContext(() => {});

/**
 * A list that scrolls by itself, also in another one. The toolkit takes it for a part of the outer list otherwise: it
 * doesn't scroll, and a horizontal one has its items one below the other.
 */
export function ListInList<T>(list: FlatListProps<T> & { ref?: Ref<FlatList<T>> }) {
  const settlePages = use(SettlePages);
  return (
    // The list inside reads that the one around it scrolls the other way.
    <AroundList value={{ horizontal: !list.horizontal }}>
      <FlatList
        keyboardShouldPersistTaps="handled"
        // Android lets the outer list take all swipes otherwise.
        nestedScrollEnabled
        onScrollEndDrag={settlePages}
        {...list}
      />
    </AroundList>
  );
}
