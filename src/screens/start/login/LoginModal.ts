import { lazyScreen } from '@/navigation/lazyScreen';

/** The login page, for `showModal`. Lazy: its code loads when it is first opened. */
export const LoginModal = lazyScreen(async () => ({
  default: (await import('./LoginPage')).LoginPage,
}));
