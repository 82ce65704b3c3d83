import { createContext, type PropsWithChildren } from 'react';
import { VirtualizedList } from 'react-native';

const { contextType: AroundList = createContext<unknown>(undefined) } = VirtualizedList;

/** The facts that a list reads of the one around it, if that scrolls the other way. */
const COLUMN = { horizontal: false };

/**
 * Lets a horizontal list scroll by itself in another one. The toolkit takes it for a part of the outer list otherwise, and
 * lays its items out one below the other.
 */
export const RowInRow = ({ children }: PropsWithChildren) => (
  <AroundList value={COLUMN}>{children}</AroundList>
);
