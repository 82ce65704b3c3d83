import { useFocusEffect } from '@react-navigation/native';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { customerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { SHOWN_AFTER_MS } from '@/backend/makeChange';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';

/** Reads the member's points, tier, stamps, orders and history again. */
const showPurchase = (afterMs: number) =>
  void delayedInvalidateQueries(
    afterMs,
    voskCustomerQuery().queryKey,
    customerMetafieldsQuery().queryKey,
    ['vosk', 'initial-loyalty-2'],
    ['vosk', 'orders'],
    ['vosk', 'activities'],
  );

/** An effect that does something only at its end. */
const onLeave = () => () => {
  showPurchase(SHOWN_AFTER_MS);
  // Many pay only after the scan.
  showPurchase(SHOWN_AFTER_MS + ONE_MINUTE_IN_MS);
};

/** For a code that is scanned at the till: once the member has left it, the app shows what they have bought. */
export const useTillCode = (): void => useFocusEffect(onLeave);
