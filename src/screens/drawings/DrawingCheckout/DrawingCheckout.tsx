import { env } from '@framework/env/env';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { addEnteredDrawing } from '@/backend/drawings/enteredDrawings';
import { drawingQuery } from '@/backend/drawings/queries';
import { createOnlineDrawingEntry } from '@/backend/drawings/thunks';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { drawingCheckoutJS } from './drawingCheckoutJS';

const hasCompleted = g.object({ checkout_completed: g.any() });

/** Whether a message of the drawings store's checkout says that it is done. */
const isCompletion = (message: string): boolean =>
  message === '[object HTMLSpanElement]' ||
  Boolean(parseJSON(message, hasCompleted, { ignoreError: true })?.checkout_completed);

/** The screen of a drawings store's checkout. Its completion makes an entry. */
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
  // Only after the web page has gone: before that, `pop` would go back to an earlier page of the web site.
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);

  // The checkout's links to the store's home and cart are not followed.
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
