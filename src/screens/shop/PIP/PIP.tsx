import { productIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { useAnnouncedTitle } from '@/navigation/page/useAnnouncedTitle';
import { useMemberOffer } from '@/screens/shop/LoyaltyPIP/useMemberOffer';
import { preloadTileImages } from '@/screens/shop/productIndex/grid/tileImage';
import { PIPComponent } from '@/screens/shop/productIndex/PIPComponent';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { usePIP } from '@/screens/shop/productIndex/usePIP';

type PIPRouteParams = {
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
  const data = usePIP({ categoryId, productTypes: product_type ? String(product_type) : undefined });
  const { offer, pipData } = useMemberOffer(data, categoryId);
  useAnnouncedTitle(data.productIndex?.title);
  return (
    <PIPDataContext value={pipData}>
      <ScreenWrapper scroll={false}>
        <PIPComponent earlyAccessOffer={offer} refinementQueries={validate(refinements, isStringRecord)} />
      </ScreenWrapper>
    </PIPDataContext>
  );
}
