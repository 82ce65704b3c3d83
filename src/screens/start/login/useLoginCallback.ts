import type { WebViewNavigation, WebViewRequest } from '@platform/media/webView.types';
import { isWebUrl } from '@platform/network/isWebUrl';
import { useEffect, useRef, useState } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { logError } from '@/core/logging/console';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { i18n, keys } from '@/i18n/i18n';
import { isCustomerAccountCallbackUrl } from '@/navigation/deepLinks/linkParts';
import type { ModalControls } from '@/navigation/modals/modalTypes';
import { getLoginRefusal } from './getLoginRefusal';

const loadAuthorization = () => import('@/commerce/customer-account/authorization');

/** Signs the customer in with the callback URL of the login page. The gates then close it, and open the next screen. */
async function signIn(callbackUrl: string): Promise<void> {
  const { finalizeCustomerAccountAuthorization } = await loadAuthorization();
  await finalizeCustomerAccountAuthorization(callbackUrl);
  const { customerAccountAuthenticated } = await syncCustomerAccountAuthState();
  if (!customerAccountAuthenticated) throw new Error('Unable to authenticate customer account.');
}

async function abandon(callbackUrl: string): Promise<void> {
  const { abandonAuthorization } = await loadAuthorization();
  await abandonAuthorization(callbackUrl);
}

/**
 * Watches the URLs of the login page, and signs the customer in when the page redirects to the app. If the login closes
 * before that is done, the shopper stays a guest.
 */
export function useLoginCallback(modal: ModalControls<void>) {
  // The web view may report the redirect to the app twice.
  const handledUrl = useRef<string>(undefined);
  const [isFinishing, setFinishing] = useState(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      if (handledUrl.current) abandon(handledUrl.current).catch(logError);
    };
  }, []);

  /**
   * Closes the login with a message, since the shopper may just have signed in on the page and expect to be signed in.
   */
  const closeWithError = (error: unknown) => {
    logError(error);
    // The shopper may have closed this login and opened another one, which makes this sign-in fail.
    if (!isOpen.current) return;
    // At the bottom, the toast would cover the buttons to try again.
    showToast({ position: 'top', type: 'error', text2: i18n.string(keys.errors.unknown) });
    modal.reject(error);
  };

  const finish = async (callbackUrl: string) => {
    if (handledUrl.current) return;
    handledUrl.current = callbackUrl;
    setFinishing(true);
    try {
      await signIn(callbackUrl);
      modal.resolve();
    } catch (error) {
      handledUrl.current = undefined;
      closeWithError(error);
    }
  };

  const shouldLoad = ({ url }: WebViewRequest): boolean => {
    const refusal = getLoginRefusal(url);
    if (isCustomerAccountCallbackUrl(url)) finish(url);
    // The shopper has canceled on the page, which isn't a failure.
    else if (refusal === 'access_denied') modal.reject();
    else if (refusal) closeWithError(new Error(`Login: ${refusal}`));
    else return isWebUrl(url);
    return false;
  };
  const onNavigation = ({ url }: WebViewNavigation) => {
    if (isCustomerAccountCallbackUrl(url)) finish(url);
  };
  return { isFinishing, onNavigation, shouldLoad };
}
