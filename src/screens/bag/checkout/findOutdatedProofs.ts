import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';

type Lines = Pick<CartApiObjectFragment, 'lines'>;
type Attribute = CartApiObjectFragment['lines']['edges'][number]['node']['attributes'][number];

const isProof = ({ key, value }: Attribute) => key === ENTRY_CHECKOUT_TOKEN_KEY && Boolean(value);

export const hasProofs = ({ lines }: Lines): boolean =>
  lines.edges.some(({ node }) => node.attributes.some(isProof));

/**
 * The lines that were put into the bag with an older proof that the app itself buys them, each as it should be now. An
 * update replaces all attributes of a line, so all of them are there.
 */
export const findOutdatedProofs = ({ lines }: Lines, proof: string): CartLineUpdateInput[] =>
  lines.edges.flatMap(({ node: { attributes, id } }) => {
    const isOutdated = attributes.some((attribute) => isProof(attribute) && attribute.value !== proof);
    if (!isOutdated) return [];
    const renewed = attributes.map(({ key, value }) => ({
      key,
      value: key === ENTRY_CHECKOUT_TOKEN_KEY ? proof : (value ?? ''),
    }));
    return { id, attributes: renewed };
  });
