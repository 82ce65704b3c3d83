import { lazyScreen } from '@/navigation/lazyScreen';

/** Home, loaded after the gates. */
export const LateHome = lazyScreen(() => import('./HomeRoot'));

/** Has Home ready behind a gate that is at rest. */
export const prepareHome = (): Promise<unknown> => import('./largestModules');
