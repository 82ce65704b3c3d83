import { useNavigationState, useRoute } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { useHasBeenSeen } from '@/navigation/useHasBeenSeen';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { useCheckout } from '@/screens/bag/checkout/useCheckout';
import { getCartError, getData, isLoading } from '@/state/selectors/cart';
import { CartContext, splitByAvailability } from './CartContext';
import { CartFooter } from './CartFooter';
import { CartItemList } from './CartItemList';
import { CartNotices } from './CartNotices';
import { useCartRecovery } from './useCartRecovery';
import { useToldNotices } from './useToldNotices';

/** The shopper's bag: the root of its tab, and a screen that every tab can open. */
export default function Cart() {
  const bag = useSelector(getData);
  const hasBeenSeen = useHasBeenSeen();
  const recover = useCartRecovery();
  useToldNotices();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.cart)} wrapInSafeArea>
      {bag && hasBeenSeen ? <Bag bag={bag} /> : <NoBag onRetry={recover} />}
    </ScreenWrapper>
  );
}

/** How much of the window's height the wait leaves to what is around it. */
const SURROUNDINGS = 264;

/** Even an empty bag is a bag: without any, it could not be read yet. */
function NoBag({ onRetry }: { onRetry: () => Promise<void> }) {
  const hasFailed = useSelector(getCartError) !== undefined;
  const isReading = useSelector(isLoading);
  if (hasFailed && !isReading) return <Error503 hideHeader onRetryPress={onRetry} />;
  return <LoadingScreen height={SURROUNDINGS} />;
}

function Bag({ bag }: { bag: CorlaCart }) {
  const { key } = useRoute();
  const isFirst = useNavigationState(({ routes }) => routes[0]?.key === key);
  const checkout = useCheckout(bag);
  const halves = splitByAvailability(bag.items);
  const canBeBought = bag.items.length > 0 && !halves.OOSItems.length;
  return (
    <CartContext value={halves}>
      <CartItemList cart={bag} showBack={!isFirst} />
      <CartNotices />
      {canBeBought && <CartFooter {...checkout} />}
    </CartContext>
  );
}
