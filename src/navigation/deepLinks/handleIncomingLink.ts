import { isOwnUrl } from '@framework/env/isOwnUrl';
import { openUrl } from '@platform/device/openUrl';
import { isWebUrl } from '@platform/network/isWebUrl';
import { isCheckoutOpen } from '@platform/vendors/checkoutSheet';
import type { Dispatch } from 'redux';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { omitPrivateParameters } from '@/core/logging/privateParameters';
import { setStoreFlag } from '@/core/store/flags';
import { delay } from '@/core/utilities/timing';
import { decodeSegment } from '@/core/utilities/urls';
import { presentCheckout } from '@/navigation/checkout/presentCheckout';
import { parsePathToTabTarget } from '@/navigation/linking/destination';
import { dropOuterSlashes } from '@/navigation/linking/pathText';
import {
  buildExternalPath,
  extractTarget,
  getUrlPathAndQuery,
  hideAuthorization,
  isCustomerAccountCallbackUrl,
  toInternalUrl,
} from './linkParts';

/** Opens the screen of an internal URL. */
export type LinkListener = (internalUrl: string) => void;

export const deliverAppPath = (listener: LinkListener, pathWithQuery: string): void =>
  listener(toInternalUrl(pathWithQuery));

const CHECKOUT_DELAY_MS = 2 * ONE_SECOND_IN_MS;

/** Shows a web page inside the app, for a link without its own screen. */
export function openInExternalWebView(link: string, listener: LinkListener): void {
  const path = buildExternalPath(hideAuthorization(link));
  logSentryBreadcrumb(`[DeepLink] Navigating to external URL ${path}`);
  deliverAppPath(listener, path);
}

/** The last link from outside. */
let lastLink = '';

async function presentLinkedCheckout(link: string, checkoutUrl?: string): Promise<void> {
  if (!checkoutUrl || !isOwnUrl(checkoutUrl)) return;
  await delay(CHECKOUT_DELAY_MS);
  // The shopper may have opened another checkout or link during the delay.
  if (isCheckoutOpen() || link !== lastLink) return;
  logSentryBreadcrumb('[DeepLink] Presenting checkout');
  await presentCheckout(checkoutUrl);
}

function openSitePage(link: string, path: string, target: string | undefined, listener: LinkListener): void {
  const appPath = path.startsWith('/pages/corla-app') ? extractTarget(target) : undefined;
  if (!appPath) {
    openInExternalWebView(link, listener);
    return;
  }
  logSentryBreadcrumb(`[DeepLink] Navigating to /${appPath}`);
  deliverAppPath(listener, `/${appPath}`);
}

async function leaveApp(link: string): Promise<void> {
  // Only web URLs: others could lead back to the app, or run code in it.
  if (!isWebUrl(link)) throw new Error('Only a web address can be opened outside the app.');
  logSentryBreadcrumb(`[DeepLink] Opening URL ${link}`);
  await openUrl(link);
}

/** Returns whether the page with this path exists only on the web site. */
export const isWebOnlyPath = (path: string): boolean =>
  /^\/(blogs\/|collections\/types\/?$|gift_cards)|\/invoices\//.test(path);

async function openLink(
  link: string,
  listener: LinkListener,
  dispatch: Dispatch,
  allowsCheckout: boolean,
): Promise<void> {
  const { parsedUrl, path, pathWithQuery, queryParams } = getUrlPathAndQuery(link);
  logSentryBreadcrumb('[DeepLink] Received URL', {
    data: { url: link, path, queryParams: omitPrivateParameters(queryParams), parsedUrl },
  });

  const appPath = dropOuterSlashes(path);
  if (appPath === 'app/checkout')
    return allowsCheckout ? presentLinkedCheckout(link, queryParams.checkoutUrl) : undefined;
  if (appPath === 'app/storeOverlay') {
    logSentryBreadcrumb('[DeepLink] Opening store overlay');
    deliverAppPath(listener, '/discover');
    // Set after the navigation, which would close the overlay.
    setStoreFlag(dispatch, 'showStoreOverlayWhenActive', true);
    return;
  }
  if (path.startsWith('/pages/')) return openSitePage(link, path, queryParams.target, listener);
  if (isWebOnlyPath(path)) return openInExternalWebView(link, listener);
  // Short links: opened in the browser, so that the visit is counted and redirected.
  if (path.startsWith('/_t/')) return leaveApp(link);
  return deliverAppPath(listener, pathWithQuery);
}

let lastCallback: string | undefined;

/** Finishes a sign-in. The same link may arrive in two ways, but its secret can be exchanged only once. */
async function finishSignIn(link: string, dispatch: Dispatch): Promise<void> {
  if (link === lastCallback) return;
  lastCallback = link;
  logSentryBreadcrumb('[DeepLink] Handling customer account auth callback');
  const { finalizeCustomerAccountAuthorization, isAwaitedCallback } = await import(
    '@/commerce/customer-account/authorization'
  );
  if (!(await isAwaitedCallback(link))) return;
  await finalizeCustomerAccountAuthorization(link);
  const { syncCustomerAccountAuthState } = await import('@/customer/account/syncCustomerAccountAuthState');
  await syncCustomerAccountAuthState(dispatch);
}

/**
 * Returns whether a link opens a checkout, as a screen or as a web page. This includes "app/checkout": it has no
 * screen, but if it waited behind a gate, it could be followed again after a restart.
 */
function opensCheckout(internalUrl: string): boolean {
  const { name = internalUrl, params = {} } = parsePathToTabTarget(internalUrl)?.leafRoute ?? {};
  const uri = String(Reflect.get(params, 'uri'));
  const pagePath = URL.canParse(uri) ? decodeSegment(new URL(uri).pathname) : '';
  return /checkout/i.test(name) || /\/(checkouts|cart\/c)\//i.test(pagePath);
}

/**
 * Follows a link from outside the app, or from a web page in it. Returns false if it failed. Without `allowsCheckout`,
 * no checkout is opened.
 */
export async function handleIncomingLink(
  link: string,
  listener: LinkListener,
  dispatch: Dispatch,
  allowsCheckout = true,
): Promise<boolean> {
  const deliverAllowed: LinkListener = (internalUrl) => {
    if ((allowsCheckout && !isCheckoutOpen()) || !opensCheckout(internalUrl)) listener(internalUrl);
  };
  if (allowsCheckout) lastLink = link;
  try {
    if (isCustomerAccountCallbackUrl(link)) await finishSignIn(link, dispatch);
    else await openLink(hideAuthorization(link), deliverAllowed, dispatch, allowsCheckout);
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}
