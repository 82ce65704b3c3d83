import type { WebViewNavigation, WebViewRequest } from '@platform/media/webView.types';
import { isWebUrl } from '@platform/network/isWebUrl';
import { useEffect, useRef, useState } from 'react';
import { Image, View } from 'react-native';
import {
  abandonAuthorization,
  finalizeCustomerAccountAuthorization,
} from '@/commerce/customer-account/authorization';
import { Announcement } from '@/components/ui/Announcement';
import { IconButton } from '@/components/ui/IconButton';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { showToast } from '@/components/ui/showToast/showToast';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { i18n, keys } from '@/i18n/i18n';
import { isCustomerAccountCallbackUrl } from '@/navigation/deepLinks/linkParts';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { loginPageQuery } from './loginPageQuery';

/** The login page of the customer accounts. Closes automatically once the customer is signed in. */
export const LoginPage = makeModal((modal: ModalControls<void>) => {
  const { palette, styles } = useStyles(stylesFactory);
  const { data: url, isError } = useDefinedQuery(loginPageQuery());
  const { isFinishing, ...webViewProps } = useLoginCallback(modal);
  return (
    <>
      <View style={styles.bar}>
        <IconButton label={i18n.string(keys.accessibility.closeBtn)} onPress={() => modal.reject()}>
          <Image source={assetsImages.close} style={styles.close} />
        </IconButton>
      </View>
      {url && !isFinishing ? <AppWebView {...webViewProps} url={url} isInModal /> : <LoadingScreen />}
      {isError && !url && (
        <Announcement style={styles.failure}>
          <Text color={palette.textSecondary} textAlign="center" type="base-sm">
            {i18n.string(keys.errors.unknown)}
          </Text>
        </Announcement>
      )}
    </>
  );
});

const stylesFactory = createStyles({
  bar: { alignItems: 'flex-end', padding: 20 },
  close: { height: 16, width: 16 },
  failure: { left: 40, position: 'absolute', right: 40, top: '55%' },
});

/** Signs the customer in with the callback URL of the login page. The gates then close it, and open the next screen. */
async function signIn(callbackUrl: string): Promise<void> {
  await finalizeCustomerAccountAuthorization(callbackUrl);
  if (!(await syncCustomerAccountAuthState())) throw new Error('Unable to authenticate customer account.');
}

/** Returns the error in the URL that the login page redirects to after a failed sign-in. */
export const getLoginRefusal = (url: string): string | undefined =>
  /:\/\/callback\?(?:.*&)?error=([^&]+)/.exec(url)?.[1];

/**
 * Watches the URLs of the login page, and signs the customer in when the page redirects to the app. If the login closes
 * before that is done, the shopper stays a guest.
 */
function useLoginCallback(modal: ModalControls<void>) {
  // The web view may report the redirect to the app twice.
  const handledUrl = useRef<string>(undefined);
  const [isFinishing, setFinishing] = useState(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      if (handledUrl.current) abandonAuthorization(handledUrl.current).catch(logError);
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
