import { Gap } from '@/components/ui/Gap/Gap';
import { type ReadMore, ShowMore } from '@/screens/product/ShowMore/ShowMore';

type Props = {
  handleShowMorePress: ReadMore;
  productIndexHasNextPage: boolean;
  productIndexIsFetchingNextPage: boolean;
};

/** Below a list of products: asks for the next ones, and keeps the last from the edge. */
export const PIPListFooter = (props: Props) => (
  <>
    <ShowMore
      handleShowMorePress={props.handleShowMorePress}
      hasNextPage={props.productIndexHasNextPage}
      isFetchingNextPage={props.productIndexIsFetchingNextPage}
      size={12}
      textType="proxima-regular-xs"
    />
    <Gap height={60} />
  </>
);
