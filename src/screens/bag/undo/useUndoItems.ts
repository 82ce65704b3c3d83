import { useState } from 'react';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';

/** Returns the lines that were removed during this visit and can still be restored, the most recent one last. */
export function useUndoItems() {
  const [undoItems, setUndoItems] = useState<readonly CorlaCartItem[]>([]);
  const [restoredProductId, setRestoredProductId] = useState<string>();
  const removeUndoItem = ({ id }: CorlaCartItem) =>
    setUndoItems((items) => items.filter((item) => item.id !== id));
  return {
    undoItems,
    /** The product that was restored last, until its line has received the focus or another line is removed. */
    restoredProductId,
    clearRestored: () => setRestoredProductId(undefined),
    addUndoItem(item: CorlaCartItem) {
      setRestoredProductId(undefined);
      setUndoItems((items) =>
        items.some(({ productId }) => productId === item.productId) ? items : [...items, item],
      );
    },
    removeUndoItem,
    markRestored(item: CorlaCartItem) {
      removeUndoItem(item);
      setRestoredProductId(item.productId);
    },
  };
}
