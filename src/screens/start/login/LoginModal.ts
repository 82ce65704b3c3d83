import { lazyScreen } from '@/navigation/lazyScreen';

/** The login page, for `showModal`. Its code comes when it is first opened. */
export const LoginModal = lazyScreen(async () => ({
  default: (await import('./ShopifyAuthWebViewModal')).ShopifyAuthWebViewModal,
}));
