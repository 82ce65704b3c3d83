import { createContext } from 'react';
import type { PDPData } from './usePDP';

export const PDPDataContext = createContext<PDPData>({
  productLoading: true,
  isMatchingId: false,
  isVisible: false,
  requiresLogin: false,
  hasUsedAccess: false,
  hasLoadingFailed: false,
  refetch: async () => {},
});
