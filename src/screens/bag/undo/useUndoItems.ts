import { useState } from 'react';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/** The lines that were removed during this visit and can still be put back, the last one at the end. */
export function useUndoItems() {
  const [undoItems, setUndoItems] = useState<readonly CorlaCartItem[]>([]);
  const [returnedId, setReturnedId] = useState<string>();
  const endUndo = ({ id }: CorlaCartItem) => setUndoItems((items) => items.filter((item) => item.id !== id));
  return {
    undoItems,
    /** The `productId` of the line that was put back last, until it has the focus or another one is removed. */
    returnedId,
    endReturn: () => setReturnedId(undefined),
    offerUndo(item: CorlaCartItem) {
      setReturnedId(undefined);
      setUndoItems((items) =>
        items.some(({ productId }) => productId === item.productId) ? items : [...items, item],
      );
    },
    endUndo,
    noteReturn(item: CorlaCartItem) {
      endUndo(item);
      setReturnedId(item.productId);
    },
  };
}
