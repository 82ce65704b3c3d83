import { getCart, getCartItems } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

export { isAuthenticatedSelector as getIsLoggedIn } from '@/state/selectors/auth';

type CartState = Pick<RootState, 'cart'>;

export const authSelector = ({ auth }: RootState) => auth;

export const getCartIsEmpty = (state: CartState) => !getCartItems(state)?.length;
export const getTotal = (state: CartState) => getCart(state)?.total;
