import { lazyScreen } from '@/navigation/lazyScreen';

/** In its own file, since lists of products prefetch it. */
export const LazyPDP = lazyScreen(() => import('./PDP'));
