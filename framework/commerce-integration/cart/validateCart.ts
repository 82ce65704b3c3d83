import { fail, flatMap, ok, pipe } from '@framework/results/results';
import { InvalidCartApiObjectFragment } from '../chain/failures';
import { validateHasNoGraphQLErrors } from '../chain/validation';
import type { CartApiLinesRemoveMutation, CartApiObjectFragment } from '../operations/answers.generated';

export const validateCart = (cart: CartApiObjectFragment | null) =>
  cart ? ok(cart) : fail(InvalidCartApiObjectFragment);

/** A refusal counts even where the cart comes along. */
export const validateCartMutation = (payload: CartApiLinesRemoveMutation['cartLinesRemove']) =>
  pipe(
    payload,
    validateHasNoGraphQLErrors((answer) => answer?.userErrors),
    flatMap((answer) => validateCart(answer?.cart ?? null)),
  );
