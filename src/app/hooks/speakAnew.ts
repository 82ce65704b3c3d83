import type { Dispatch } from '@/core/store/actionTypes';
import { reopenShop } from '@/customer/cart/reopenShop';
import { getExclusiveContent } from '@/customer/loyalty/loyalty';
import { mountScreensAnew } from '@/navigation/container/mounting';
import { tellOfPlace } from '@/screens/discover/feed-config/deviceAttributes';
import { removeQueries } from '@/state/query/removeQueries';
import { loyaltyActions } from '@/state/slices/loyaltyActions';
import { store } from '@/state/store';

/** Reads the services' texts anew in the language of now. Screens keep their own texts until they are mounted anew. */
export async function speakAnew(dispatch: Dispatch): Promise<void> {
  try {
    await removeQueries(['vosk']);
    if (store.getState().loyalty.exclusiveContent.value) getExclusiveContent(dispatch);
    // The offer's page reads it once it is mounted anew.
    dispatch({ type: loyaltyActions.getOffer.done, value: {} });
    await tellOfPlace();
    await reopenShop(dispatch);
  } finally {
    mountScreensAnew();
  }
}
