import { Gap } from '@/components/ui/Gap/Gap';
import { type ReadMore, ShowMore } from '@/navigation/page/ShowMore';

type Props = {
  handleShowMorePress: ReadMore;
  productIndexHasNextPage: boolean;
  productIndexIsFetchingNextPage: boolean;
};

/** The end of a list of products: a button for more of them, and some room. */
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
