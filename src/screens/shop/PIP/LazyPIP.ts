import { lazyScreen } from '@/navigation/lazyScreen';

/** In its own file, since the shop's menu prefetches it. */
export const LazyPIP = lazyScreen(() => import('./PIP'));
