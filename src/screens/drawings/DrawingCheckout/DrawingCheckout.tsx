import { env } from '@framework/env/env';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { addEnteredDrawing } from '@/backend/drawings/enteredDrawings';
import { drawingQuery } from '@/backend/drawings/queries';
import { createOnlineDrawingEntry } from '@/backend/drawings/thunks';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { drawingCheckoutJS } from './drawingCheckoutJS';
import { isCompletion } from './isCompletion';

/** A checkout of the drawings store, which makes an entry. */
export default function DrawingCheckout({ params }: { params: { drawingId?: unknown; uri: string } }) {
  const dispatch = useDispatch();
  const { pop } = useNavigator();
  const { data: customer } = useVoskCustomerQuery();
  const region = useLocale()?.region;
  const [isDone, setDone] = useState(false);
  const drawingId = String(params.drawingId ?? '');
  const customerId = customer?.id;

  const handleMessage = (message: string) => {
    if (customerId && drawingId && isCompletion(message)) setDone(true);
  };

  const keepEntry = async () => {
    await addEnteredDrawing(customerId ?? '', drawingId, '', drawingQuery(drawingId).read()?.endAt);
    await createOnlineDrawingEntry(dispatch);
  };
  const finish = useEffectEvent(() => {
    keepEntry().catch(logError);
    pop();
  });
  // Not before the page has gone: until then, going back leads through the ones before it.
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);

  // The way back into the store leads out of the checkout.
  const store = region && env.dataSource.shopify.drawing[region].baseUrl;
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.drawingCheckoutWebView)}>
      {!isDone && (
        <AppWebView
          address={params.uri}
          onMessage={handleMessage}
          scriptAfterLoad={drawingCheckoutJS}
          shouldLoad={({ url }) => !store || (url !== `${store}/` && url !== `${store}/cart`)}
        />
      )}
    </ScreenWrapper>
  );
}
