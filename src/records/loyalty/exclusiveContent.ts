import type { CustomerOffer, ExclusiveContent } from './records.generated';

type Kind = NonNullable<CustomerOffer['offer']>['__typename'];

/** An offer with only the fields of exclusive content. */
type ContentOffer = Omit<CustomerOffer, 'offer'> & {
  offer:
    | ({ __typename: 'ExclusiveContent' } & ExclusiveContent)
    | { __typename: Exclude<Kind, 'ExclusiveContent'> }
    | null;
};

/** All of the member's exclusive content: videos, images and documents. */
export type ExclusiveContentResponse = { customerOffers: { nodes: ContentOffer[] } };
