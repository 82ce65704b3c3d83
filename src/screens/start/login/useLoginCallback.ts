import type { WebViewNavigation, WebViewRequest } from '@platform/webView.types';
import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { isWebAddress } from '@/navigation/deepLinks/linkParts';
import { isCustomerAccountCallbackUrl } from '@/navigation/deepLinks/signInCallback';
import type { ModalControls } from '@/navigation/modals';
import { syncCustomerAccountAuthState } from '@/state/launch/syncCustomerAccountAuthState';
import { getLoginRefusal } from './getLoginRefusal';
import { clearPostAuthStyleQuizCompleted } from './postAuthOnboardingProgress';

/** Where the customer goes next is up to the gates, which follow the store. */
async function signIn(callback: string, dispatch: Dispatch): Promise<void> {
  const { finalizeCustomerAccountAuthorization } = await import('@/commerce/customer-account/authorization');
  await finalizeCustomerAccountAuthorization(callback);
  // The quiz of this customer may be open still, whoever did it here before.
  await clearPostAuthStyleQuizCompleted();
  const { customerAccountAuthenticated } = await syncCustomerAccountAuthState(dispatch);
  if (!customerAccountAuthenticated) throw new Error('Unable to authenticate customer account.');
}

/** Watches where the login page goes, and signs the customer in once when it comes back to the app. */
export function useLoginCallback(controls: ModalControls<void>) {
  const dispatch = useDispatch();
  // The page may tell of its way back twice.
  const isHandled = useRef(false);
  const [isFinishing, setFinishing] = useState(false);

  const finish = async (callback: string) => {
    if (isHandled.current) return;
    isHandled.current = true;
    setFinishing(true);
    try {
      await signIn(callback, dispatch);
      controls.resolve();
    } catch (error) {
      isHandled.current = false;
      logError(error);
      controls.reject(error);
    }
  };

  const shouldLoad = ({ url }: WebViewRequest): boolean => {
    const refusal = getLoginRefusal(url);
    if (isCustomerAccountCallbackUrl(url)) finish(url);
    // Whoever turns back on the page has closed it.
    else if (refusal)
      controls.reject(refusal === 'access_denied' ? undefined : new Error(`Login: ${refusal}`));
    else return isWebAddress(url);
    return false;
  };
  const onNavigation = ({ url }: WebViewNavigation) => {
    if (isCustomerAccountCallbackUrl(url)) finish(url);
  };
  return { isFinishing, onNavigation, shouldLoad };
}
