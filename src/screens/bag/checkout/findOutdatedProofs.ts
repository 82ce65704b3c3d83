import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';

type Lines = Pick<CartApiObjectFragment, 'lines'>;
type Attribute = CartApiObjectFragment['lines']['edges'][number]['node']['attributes'][number];

const isProof = ({ key, value }: Attribute) => key === ENTRY_CHECKOUT_TOKEN_KEY && Boolean(value);

export const hasProofs = ({ lines }: Lines): boolean =>
  lines.edges.some(({ node }) => node.attributes.some(isProof));

/**
 * Lines with products that only the app may buy hold a proof that comes from the app. Gives updates for outdated ones.
 * An update holds all attributes of a line, since it replaces them.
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
