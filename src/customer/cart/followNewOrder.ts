import { logError } from '@/core/logging/console';

/** Reads the lists of orders until they show the new one. The code for it loads only now. */
export function followNewOrder(): void {
  import('@/backend/loyalty/queries/orders').then(({ awaitNewOrder }) => awaitNewOrder()).catch(logError);
}
