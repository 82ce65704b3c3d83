import { lazyScreen } from '@/navigation/lazyScreen';

/** Home, loaded after the gates. */
export const LazyHome = lazyScreen(() => import('./HomeRoot'));

/** Loads Home's largest modules behind a gate that is at rest. */
export const prefetchHome = (): Promise<unknown> => import('./largestModules');
