import { logError } from '@/core/logging/console';

/** Brings the order of what was just paid for into the lists. Its code loads only then. */
export function followNewOrder(): void {
  import('@/backend/loyalty/queries/orders').then(({ awaitNewOrder }) => awaitNewOrder()).catch(logError);
}
