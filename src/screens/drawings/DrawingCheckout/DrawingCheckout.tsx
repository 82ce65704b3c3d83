import { env } from '@framework/env/env';
import { isOrderConfirmation } from '@framework/storefront-api/isOrderConfirmation';
import { useEffect, useEffectEvent, useState } from 'react';
import { getEntryCart, markEntryPaid } from '@/backend/drawings/enteredDrawings';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { drawingCheckoutJS } from './drawingCheckoutJS';

const hasCompleted = g.object({ checkout_completed: g.unknown() });

/** Returns whether a message of the drawings store's checkout reports its completion. */
const isCompletion = (message: string): boolean =>
  message === '[object HTMLSpanElement]' ||
  Boolean(parseJSON(message, hasCompleted, { ignoreError: true })?.checkout_completed);

/**
 * The checkout of a drawings store, opened by links. Completing it creates an entry only if the member started the
 * checkout in the app, since a link may also open the confirmation of another order.
 */
export default function DrawingCheckout({ params }: { params: { drawingId?: unknown; uri: string } }) {
  const { pop } = useNavigator();
  const { data: membership } = useVoskCustomerQuery();
  const region = useLocale()?.region;
  /** Whether the page shows the confirmation of an order. */
  const [isConfirmed, setConfirmed] = useState(false);
  const [isDone, setDone] = useState(false);
  const owner = { voskCustomerId: membership?.id ?? '', drawingId: String(params.drawingId ?? '') };

  const checkEntry = useEffectEvent(async () => {
    if ((await getEntryCart(owner))?.checkoutUrl === params.uri) setDone(true);
  });
  // The membership may still be loading when the confirmation appears.
  useEffect(() => {
    if (isConfirmed && membership) checkEntry().catch(logError);
  }, [isConfirmed, membership]);

  const finish = useEffectEvent(() => {
    markEntryPaid(owner).catch(logError);
    pop();
  });
  // Only after the web page is unmounted: before that, `pop` would go back to an earlier page of the web site.
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);

  // The checkout's links to the store's home page and cart are blocked.
  const storeUrl = region && env.dataSource.shopify.drawing[region].baseUrl;
  return (
    <ScreenWrapper scroll={false}>
      {!isDone && (
        <AppWebView
          url={params.uri}
          keepsAppLinksInPage
          onMessage={(message) => isCompletion(message) && setConfirmed(true)}
          onNavigation={({ loading, url }) => !loading && isOrderConfirmation(url) && setConfirmed(true)}
          scriptAfterLoad={drawingCheckoutJS}
          shouldLoad={({ url }) => !storeUrl || (url !== `${storeUrl}/` && url !== `${storeUrl}/cart`)}
        />
      )}
    </ScreenWrapper>
  );
}
