import type { WebViewNavigation, WebViewRequest } from '@platform/webView.types';
import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { showToast } from '@/components/ui/showToast/showToast';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { i18n, keys } from '@/i18n/i18n';
import { isWebAddress } from '@/navigation/deepLinks/linkParts';
import { isCustomerAccountCallbackUrl } from '@/navigation/deepLinks/signInCallback';
import type { ModalControls } from '@/navigation/modals';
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

  /** Whoever has just signed in on the page would else be back where they came from without a word. */
  const fail = (error: unknown) => {
    logError(error);
    // The ways to try again stand at the bottom.
    showToast({ position: 'top', type: 'error', text2: i18n.string(keys.errors.unknown) });
    controls.reject(error);
  };

  const finish = async (callback: string) => {
    if (isHandled.current) return;
    isHandled.current = true;
    setFinishing(true);
    try {
      await signIn(callback, dispatch);
      controls.resolve();
    } catch (error) {
      isHandled.current = false;
      fail(error);
    }
  };

  const shouldLoad = ({ url }: WebViewRequest): boolean => {
    const refusal = getLoginRefusal(url);
    if (isCustomerAccountCallbackUrl(url)) finish(url);
    // Whoever turns back on the page has closed it.
    else if (refusal === 'access_denied') controls.reject();
    else if (refusal) fail(new Error(`Login: ${refusal}`));
    else return isWebAddress(url);
    return false;
  };
  const onNavigation = ({ url }: WebViewNavigation) => {
    if (isCustomerAccountCallbackUrl(url)) finish(url);
  };
  return { isFinishing, onNavigation, shouldLoad };
}
