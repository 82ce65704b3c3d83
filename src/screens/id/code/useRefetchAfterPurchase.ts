import { useFocusEffect } from '@react-navigation/native';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { customerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { PROPAGATION_DELAY_MS } from '@/backend/sendVoskMutation';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';

/** Refetches the member's points, tier, stamps, orders and history. */
const refetchPurchase = (afterMs: number) =>
  void delayedInvalidateQueries(
    afterMs,
    voskCustomerQuery().queryKey,
    customerMetafieldsQuery().queryKey,
    ['vosk', 'initial-loyalty-2'],
    ['vosk', 'orders'],
    ['vosk', 'activities'],
  );

/** An effect that only has a cleanup. */
const refetchOnBlur = () => () => {
  refetchPurchase(PROPAGATION_DELAY_MS);
  // Many customers pay only after the scan.
  refetchPurchase(PROPAGATION_DELAY_MS + ONE_MINUTE_IN_MS);
};

/** Refetches the member's purchases after they leave a screen whose code is scanned at the checkout. */
export const useRefetchAfterPurchase = (): void => useFocusEffect(refetchOnBlur);
