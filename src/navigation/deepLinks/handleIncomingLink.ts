import { isOwnUrl } from '@framework/env/isOwnUrl';
import { openUrl } from '@platform/device/openUrl';
import { isWebUrl } from '@platform/network/isWebUrl';
import { isCheckoutOpen } from '@platform/vendors/checkoutSheet';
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
import { getWebPagePath } from '@/navigation/linking/webPagePath';
import { openLinkedScreen } from './linkedScreens';
import {
  extractTarget,
  getUrlPathAndQuery,
  hideAuthorization,
  isCustomerAccountCallbackUrl,
} from './linkParts';

/**
 * The delay before a link's checkout opens. Until then, the app has started, and has reported the end of a paid checkout
 * that the link closes: reported later, it would count as the end of the new one.
 */
const CHECKOUT_DELAY_MS = 2 * ONE_SECOND_IN_MS;

/** Returns the path that shows a link as a web page inside the app, if it has no screen of its own. */
export function resolveToWebPage(link: string): string {
  const path = getWebPagePath(hideAuthorization(link));
  logSentryBreadcrumb(`[DeepLink] Navigating to external URL ${path}`);
  return path;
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

function resolveSitePage(link: string, path: string, target?: string): string {
  const appPath = path.startsWith('/pages/corla-app') ? extractTarget(target) : undefined;
  if (!appPath) return resolveToWebPage(link);
  logSentryBreadcrumb(`[DeepLink] Navigating to /${appPath}`);
  return `/${appPath}`;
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

/** Returns the path of the link's screen. Handles links without one, and returns undefined for them. */
async function resolveLink(link: string, allowsCheckout: boolean): Promise<string | undefined> {
  const { parsedUrl, path, pathWithQuery, queryParams } = getUrlPathAndQuery(link);
  logSentryBreadcrumb('[DeepLink] Received URL', {
    data: { url: link, path, queryParams: omitPrivateParameters(queryParams), parsedUrl },
  });

  const appPath = dropOuterSlashes(path);
  if (appPath === 'app/checkout') {
    if (allowsCheckout) await presentLinkedCheckout(link, queryParams.checkoutUrl);
    return undefined;
  }
  if (appPath === 'app/storeOverlay') {
    logSentryBreadcrumb('[DeepLink] Opening store overlay');
    openLinkedScreen('/discover');
    // Set after the navigation, which would close the overlay.
    setStoreFlag('showStoreOverlayWhenActive', true);
    return undefined;
  }
  if (path.startsWith('/pages/')) return resolveSitePage(link, path, queryParams.target);
  if (isWebOnlyPath(path)) return resolveToWebPage(link);
  if (!path.startsWith('/_t/')) return pathWithQuery;
  // Short links: opened in the browser, so that the visit is counted and redirected.
  await leaveApp(link);
  return undefined;
}

let lastCallback: string | undefined;

/** Finishes a sign-in. The same link may arrive in two ways, but its secret can be exchanged only once. */
async function finishSignIn(link: string): Promise<void> {
  if (link === lastCallback) return;
  lastCallback = link;
  logSentryBreadcrumb('[DeepLink] Handling customer account auth callback');
  const { finalizeCustomerAccountAuthorization, isAwaitedCallback } = await import(
    '@/commerce/customer-account/authorization'
  );
  if (!(await isAwaitedCallback(link))) return;
  await finalizeCustomerAccountAuthorization(link);
  const { syncCustomerAccountAuthState } = await import('@/customer/account/syncCustomerAccountAuthState');
  await syncCustomerAccountAuthState();
}

/**
 * Returns whether a link opens a checkout, as a screen or as a web page. This includes "app/checkout": it has no
 * screen, but if it waited behind a gate, it could be followed again after a restart.
 */
function opensCheckout(path: string): boolean {
  const { name = path, params = {} } = parsePathToTabTarget(path)?.leafRoute ?? {};
  const uri = String(Reflect.get(params, 'uri'));
  const pagePath = URL.canParse(uri) ? decodeSegment(new URL(uri).pathname) : '';
  return /checkout/i.test(name) || /\/(checkouts|cart\/c)\//i.test(pagePath);
}

/**
 * Follows a link from outside the app, or from a web page in it. Returns false if it failed. Without `allowsCheckout`,
 * no checkout is opened.
 */
export async function handleIncomingLink(link: string, allowsCheckout = true): Promise<boolean> {
  if (allowsCheckout) lastLink = link;
  try {
    if (isCustomerAccountCallbackUrl(link)) {
      await finishSignIn(link);
      return true;
    }
    const path = await resolveLink(hideAuthorization(link), allowsCheckout);
    const isAllowed = path !== undefined && ((allowsCheckout && !isCheckoutOpen()) || !opensCheckout(path));
    if (isAllowed) openLinkedScreen(path);
    return true;
  } catch (error) {
    logError(error);
    return false;
  }
}
