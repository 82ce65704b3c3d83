import { createContext, type Ref } from 'react';
import { FlatList, type FlatListProps, VirtualizedList } from 'react-native';

const { contextType: AroundList = createContext<unknown>(undefined) } = VirtualizedList;

/**
 * A list that scrolls by itself, also in another one. The toolkit takes it for a part of the outer list otherwise: it
 * doesn't scroll, and a horizontal one has its items one below the other.
 */
export const ListInList = <T,>(list: FlatListProps<T> & { ref?: Ref<FlatList<T>> }) => (
  // The list inside reads that the one around it scrolls the other way.
  <AroundList value={{ horizontal: !list.horizontal }}>
    <FlatList
      keyboardShouldPersistTaps="handled"
      // Android lets the outer list take all swipes otherwise.
      nestedScrollEnabled
      {...list}
    />
  </AroundList>
);
