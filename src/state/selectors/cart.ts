import type { RootState } from '@/state/store';

/** How many pieces are in the bag; nothing while there is none. */
export const getCartCount = ({ cart }: RootState) => cart.data.value?.itemCount;
