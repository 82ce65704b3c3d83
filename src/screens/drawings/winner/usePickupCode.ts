import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { encryptData } from '@/screens/id/code/encryptData';
import { useQRData } from '@/screens/id/code/useQRData';

/**
 * Returns the code that a winner shows at the store. Some wins have no code, and their instructions don't mention one.
 */
export function usePickupCode({ id, variant }: Pick<PartialDrawingEntry, 'id' | 'variant'>) {
  const { baseQRData, isLoading } = useQRData();
  const isKnown = Boolean(id && variant?.sku);
  return {
    code:
      isKnown && baseQRData
        ? encryptData(`${baseQRData}&drawingEntryId=${id}&sku=${variant?.sku}`)
        : undefined,
    /** Also true while the code is still being generated. */
    hasCode: isKnown && (isLoading || baseQRData !== undefined),
  };
}
