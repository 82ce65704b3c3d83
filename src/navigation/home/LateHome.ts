import { lazyScreen } from '@/navigation/lazyScreen';

/** Home, loaded after the gates. */
export const LateHome = lazyScreen(() => import('./HomeRoot'));
