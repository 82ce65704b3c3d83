import { useState } from 'react';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/** Returns the lines that were removed during this visit and can still be put back, the most recent one last. */
export function useUndoItems() {
  const [undoItems, setUndoItems] = useState<readonly CorlaCartItem[]>([]);
  const [returnedId, setReturnedId] = useState<string>();
  const endUndo = ({ id }: CorlaCartItem) => setUndoItems((items) => items.filter((item) => item.id !== id));
  return {
    undoItems,
    /**
     * The `productId` of the line that was put back last, until it has received the focus or another line is removed.
     */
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
