import { createContext } from 'react';
import type { PDPData } from './usePDP';

/** The product of a page, for the components of the page. */
export const PDPDataContext = createContext<PDPData>({
  productLoading: true,
  isMatchingId: false,
  isVisible: false,
  asksForLogin: false,
  hasUsedAccess: false,
  isUnreachable: false,
  refetch: async () => {},
});
