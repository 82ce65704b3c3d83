import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { getEnteredDrawingStatus } from '@/backend/drawings/enteredDrawings';
import { drawingEntrySelector } from '@/backend/drawings/selectors';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import type { DrawingReduced } from '@/records/loyalty/records.generated';

/** Whether the member has entered, also a moment ago on this device. Nothing until that is known. */
export function useIsEntered(drawing: Pick<DrawingReduced, 'drawingEntry' | 'id'>): boolean | undefined {
  const { data: customer, isError } = useVoskCustomerQuery();
  const lastEntry = useSelector(drawingEntrySelector);
  const customerId = customer?.id;
  const [isEntered, setEntered] = useState(drawing.drawingEntry ? true : undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an entry that was just made is a reason to look again.
  useEffect(() => {
    // Without the customer's record, what was entered on this device counts.
    if (!customerId && !isError) return;
    let isCurrent = true;
    getEnteredDrawingStatus(customerId, drawing)
      .catch((error) => {
        logError(error);
        return Boolean(drawing.drawingEntry);
      })
      .then((status) => isCurrent && setEntered(status));
    return () => {
      isCurrent = false;
    };
  }, [customerId, drawing, isError, lastEntry]);

  return isEntered;
}
