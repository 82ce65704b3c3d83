import { useActionCreator } from '@framework/app-builder/store/hooks';
import { env } from '@framework/env/env';
import { openUrl } from '@platform/openUrl';
import { type AllowedAddresses, isAllowed } from './allowedAddresses';
import { RouterOpen } from './RouterOpen';

export type VisitRules = AllowedAddresses & {
  /** Addresses that stand for something in the page around the web view. */
  specialUrls?: readonly { readonly captureUrl: string; readonly redirectUrl: string }[];
  /** Whether the pages may lead anywhere. */
  ignoreWebViewRedirects?: boolean;
};

/** What a page may ask the phone for. Addresses of other kinds could do anything there. */
const getHarmlessKinds = () => ['http', 'https', 'mailto', 'tel', env._urlScheme];

async function openOutside(address: string): Promise<void> {
  try {
    const [kind = ''] = address.split(':');
    if (!getHarmlessKinds().includes(kind.toLowerCase())) throw new Error(`A page may not open "${kind}:"`);
    await openUrl(address);
  } catch (error) {
    console.error(error);
  }
}

/** Tells whether a page may be shown. One that may not is opened outside, and a special one leads on in the app. */
export function useVisits({ ignoreWebViewRedirects, specialUrls = [], ...allowed }: VisitRules) {
  const openRoute = useActionCreator(RouterOpen);
  return (address: string): boolean => {
    if (address.startsWith('about:')) return true;
    const isWebPage = address.startsWith('https://');
    const isWelcome = isWebPage && (ignoreWebViewRedirects || isAllowed(address, allowed));
    if (!isWelcome) void openOutside(address);
    if (!isWebPage || ignoreWebViewRedirects) return isWelcome;
    const special = specialUrls.find(({ captureUrl }) => captureUrl === address);
    if (special) openRoute(special.redirectUrl);
    return isWelcome && !special;
  };
}
