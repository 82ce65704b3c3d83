import type { CustomerOffer, Icon } from '@/records/loyalty/records.generated';
import type { AppIcon } from './appIcon';

type IconOffer = Pick<CustomerOffer, 'id'> & {
  offer: { __typename: string } | ({ __typename: 'Icon' } & Icon) | null;
};

/** Returns the icon of one of the member's offers. */
export function toAppIcon({ id, offer }: IconOffer): AppIcon | undefined {
  return offer?.__typename === 'Icon' && 'fileKey' in offer ? { ...offer, id } : undefined;
}
