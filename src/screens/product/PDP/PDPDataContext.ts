import { createContext } from 'react';
import type { PDPData } from './usePDP';

/** The product that a page is about, for all that is on the page. */
export const PDPDataContext = createContext<PDPData>({
  productLoading: true,
  isMatchingId: false,
  isVisible: false,
  isUnreachable: false,
  refetch: async () => {},
});
