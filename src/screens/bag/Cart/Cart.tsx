import { ReadAfter, ScrolledReadingAnchor } from '@platform/layout/readingOrder';
import { useFocusEffect, useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  use,
  useCallback,
  useEffect,
  useRef,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { markBagSeen } from '@/commerce/storefront/cart/presses';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { PageContent } from '@/components/ui/PageContent';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { dismissCartNotices, fetchCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { useHasBeenFocused } from '@/navigation/useHasBeenFocused';
import type { CorlaCart, CorlaCartItem } from '@/records/shop/CorlaCart';
import { BagTotals } from '@/screens/bag/BagTotals';
import { useCheckout } from '@/screens/bag/checkout/useCheckout';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { getCart, isCartLoading } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { CartItemList } from './CartItemList';
import { CartNotices } from './CartNotices';
import { useCartRetry } from './useCartRetry';

/**
 * Dismisses the bag's notices when the shopper leaves, so that the next visit doesn't show them again. Notices that
 * link to a previous bag stay, since it may still contain items.
 */
function useNoticeDismissal(): void {
  useFocusEffect(
    useCallback(
      () => () => {
        const { notices } = store.getState().cart;
        const remaining = notices.filter(({ bag }) => bag);
        if (remaining.length < notices.length) dismissCartNotices(remaining);
      },
      [],
    ),
  );
}

/** The part of the window's height that isn't available to the spinner. */
const UNAVAILABLE_HEIGHT = 264;

/** The shopper's bag: the root of its tab, and a screen that every tab can open. */
export default function Cart() {
  const bag = useSelector(getCart);
  const isMember = useSelector(isAuthenticatedSelector);
  const hasBeenSeen = useHasBeenFocused();
  const isError = useCartRetry(hasBeenSeen);
  useNoticeDismissal();
  const query = { data: hasBeenSeen ? bag : undefined, isError, refetch: fetchCart };
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <QueryContent loading={<LoadingScreen height={UNAVAILABLE_HEIGHT} />} query={query}>
        {/* The key resets the state (such as removed lines) before the next customer sees the bag. */}
        {(loadedBag) => <Bag bag={loadedBag} key={String(isMember)} />}
      </QueryContent>
    </ScreenWrapper>
  );
}

const CheckoutButtonContext = createContext<ReactNode>(null);

/** The button's copy for screen readers, inside the list. Its context updates it without rendering the list again. */
const CheckoutButton = () => use(CheckoutButtonContext);

const isSoldOut = ({ variant }: CorlaCartItem): boolean => variant?.available === false;

function Bag({ bag }: { bag: CorlaCart }) {
  const { key } = useRoute();
  const isStackRoot = useNavigationState(({ routes }) => routes[0]?.key === key);
  const soldOutItems = bag.items.filter(isSoldOut);
  const canCheckOut = bag.items.length > 0 && !soldOutItems.length;
  const isFocused = useIsFocused();
  const afterLines = useRef<View>(null);
  const checkout = useCheckout();
  const button = canCheckOut && <CTAButton {...checkout} text={i18n.string(keys.checkoutBtns.checkout)} />;
  useEffect(() => {
    if (isFocused) markBagSeen(bag.data);
  }, [bag, isFocused]);
  return (
    <>
      <CheckoutButtonContext value={button}>
        <CartItemList
          afterLines={
            <ScrolledReadingAnchor ref={afterLines}>
              <CheckoutButton />
            </ScrolledReadingAnchor>
          }
          availableItems={bag.items.filter((item) => !isSoldOut(item))}
          showBack={!isStackRoot}
          soldOutItems={soldOutItems}
        />
      </CheckoutButtonContext>
      <PageContent>
        <ReadAfter anchor={afterLines}>
          <CartNotices />
          {button && <CartFooter>{button}</CartFooter>}
        </ReadAfter>
      </PageContent>
    </>
  );
}

/** A change that takes longer marks the amounts as stale. */
const SLOW_AFTER_MS = 300;

/** The bag's totals, above the button that opens the checkout. */
function CartFooter({ children }: PropsWithChildren) {
  const isSlow = useIsTrueFor(useSelector(isCartLoading), SLOW_AFTER_MS);
  return (
    <View>
      <Divider />
      <View style={styles.content}>
        <View style={isSlow && styles.stale}>
          <BagTotals />
        </View>
        {children}
      </View>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingHorizontal: 20, paddingVertical: 14 },
  stale: { opacity: 0.4 },
});
