import { findOfferForProductCollection } from '@/backend/loyalty/findOfferForProductCollection';
import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { productIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { useAnnouncedTitle } from '@/navigation/page/useAnnouncedTitle';
import { useReportCollectionView } from '@/screens/shop/LoyaltyPIP/useReportCollectionView';
import { useWaitForOfferRules } from '@/screens/shop/LoyaltyPIP/useWaitForOfferRules';
import { preloadTileImages } from '@/screens/shop/productIndex/grid/tileImage';
import { PIPComponent } from '@/screens/shop/productIndex/PIPComponent';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { usePIP } from '@/screens/shop/productIndex/usePIP';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';

export type PIPRouteParams = {
  /** The collection's handle, or its id in either format. */
  categoryId?: string;
  /** Product types, separated by commas. */
  product_type?: unknown;
  /** Filters by id, each with comma-separated value labels. */
  refinements?: unknown;
};

const isStringRecord = g.record(g.string());

/** Prefetches the first page of a collection's products, and their images. */
export async function prefetchProducts(categoryId: string): Promise<void> {
  const list = productIndexQuery({ categoryId });
  await list.prefetch();
  await preloadTileImages(list.read()?.pages[0]?.products ?? []);
}

/** The products of a collection, available in every tab. */
export default function PIP({ params }: { params: PIPRouteParams }) {
  const { categoryId, product_type, refinements } = params;
  const pipData = usePIP({ categoryId, productTypes: product_type ? String(product_type) : undefined });
  const { data, isLoading } = useDefinedPagedQuery(earlyAccessQuery({ group: ACCESS_GROUP.Live }));
  const earlyAccess = infiniteDataToData(data, getNodes);
  const { offer } = findOfferForProductCollection({ earlyAccess }, categoryId, pipData.productIndex?.id);
  useReportCollectionView(offer);
  useAnnouncedTitle(pipData.productIndex?.title);
  return (
    <PIPDataContext value={useWaitForOfferRules(pipData, isLoading)}>
      <ScreenWrapper scroll={false}>
        <PIPComponent earlyAccessOffer={offer} refinementQueries={validate(refinements, isStringRecord)} />
      </ScreenWrapper>
    </PIPDataContext>
  );
}
