import type { CustomerOffer, ExclusiveContent } from './records.generated';

type Kind = NonNullable<CustomerOffer['offer']>['__typename'];

/** An offer of which only the content itself is asked for. */
type ContentOffer = Omit<CustomerOffer, 'offer'> & {
  offer:
    | ({ __typename: 'ExclusiveContent' } & ExclusiveContent)
    | { __typename: Exclude<Kind, 'ExclusiveContent'> }
    | null;
};

/** The member's films, pictures and papers, from all pages. */
export type ExclusiveContentAnswer = { customerOffers: { nodes: ContentOffer[] } };
