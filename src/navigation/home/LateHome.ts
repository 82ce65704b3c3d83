import { lazyScreen } from '@/navigation/lazyScreen';

/** Everything after the gates. */
export const LateHome = lazyScreen(() => import('./HomeRoot'));
