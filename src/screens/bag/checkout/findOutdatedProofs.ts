import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';

/**
 * The lines that were put into the bag with an older proof that the app itself buys them, each as it should be now. An
 * update replaces all attributes of a line, so all of them are there.
 */
export const findOutdatedProofs = (
  { lines }: Pick<CartApiObjectFragment, 'lines'>,
  proof: string,
): CartLineUpdateInput[] =>
  lines.edges.flatMap(({ node: { attributes, id } }) => {
    const isOutdated = attributes.some(
      ({ key, value }) => key === ENTRY_CHECKOUT_TOKEN_KEY && value && value !== proof,
    );
    if (!isOutdated) return [];
    const renewed = attributes.map(({ key, value }) => ({
      key,
      value: key === ENTRY_CHECKOUT_TOKEN_KEY ? proof : (value ?? ''),
    }));
    return { id, attributes: renewed };
  });
