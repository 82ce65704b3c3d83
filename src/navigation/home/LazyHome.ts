import { lazyScreen } from '@/navigation/lazyScreen';

/** Home, loaded after the gates. */
export const LazyHome = lazyScreen(() => import('./HomeRoot'));

/** Prefetches Home's largest modules while a gate is idle. */
export const prefetchHome = (): Promise<unknown> => import('./largestModules');
