import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { usePIP } from '@/screens/shop/productIndex/usePIP';
import { LoyaltyPIPComponent } from './LoyaltyPIPComponent';
import { useMemberOffer } from './useMemberOffer';

type LoyaltyPIPRouteParams = {
  /** The collection's handle, or its id in either format. */
  categoryId?: string;
  /** Product types, separated by commas. */
  product_type?: unknown;
  /** The menu of related collections. An offer's own menu takes precedence. */
  relatedCollectionsHandle?: string;
};

const isStringEntry = (entry: [string, unknown]): entry is [string, string] => typeof entry[1] === 'string';

/** A collection that is open to members. */
export default function LoyaltyPIP({ params }: { params: LoyaltyPIPRouteParams }) {
  // Every other parameter is a filter, with the filter's id as its name and comma-separated value labels.
  const { categoryId, product_type, relatedCollectionsHandle, ...filters } = params;
  const productTypes = product_type ? String(product_type) : undefined;
  const data = usePIP({ categoryId, isLoyalty: true, productTypes });
  const { offer, pipData } = useMemberOffer(data, categoryId, { isLoyalty: true });
  return (
    <PIPDataContext value={pipData}>
      <ScreenWrapper scroll={false}>
        <LoyaltyPIPComponent
          collectionOffer={offer}
          refinementQueries={Object.fromEntries(Object.entries(filters).filter(isStringEntry))}
          relatedCollectionsHandle={relatedCollectionsHandle}
        />
      </ScreenWrapper>
    </PIPDataContext>
  );
}
