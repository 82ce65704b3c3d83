import type {
  CartApiLinesRemoveMutation,
  CartApiObjectFragment,
} from '@framework/commerce-integration/operations/responses.generated';
import { fail, flatMap, ok, pipe } from '@framework/results/results';
import { InvalidCartApiObjectFragment } from '../chain/failures';
import { validateHasNoGraphQLErrors } from '../chain/validation';

export const validateCart = (cart: CartApiObjectFragment | null) =>
  cart ? ok(cart) : fail(InvalidCartApiObjectFragment);

/** Fails if the storefront refused the change, even if its response contains the cart. */
export const validateCartMutation = (payload: CartApiLinesRemoveMutation['cartLinesRemove']) =>
  pipe(
    payload,
    validateHasNoGraphQLErrors((response) => response?.userErrors),
    flatMap((response) => validateCart(response?.cart ?? null)),
  );
