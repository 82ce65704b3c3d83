import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';

const hasCompleted = g.object({ checkout_completed: g.any() });

/** Whether a message of the drawings store's checkout says that it is done. */
export const isCompletion = (message: string): boolean =>
  message === '[object HTMLSpanElement]' ||
  Boolean(parseJSON(message, hasCompleted, { ignoreError: true })?.checkout_completed);
