import { Gap } from '@/components/ui/Gap';
import { type FetchNextPage, ShowMore } from '@/navigation/page/ShowMore';

type Props = {
  handleShowMorePress: FetchNextPage;
  productIndexHasNextPage: boolean;
  productIndexIsFetchingNextPage: boolean;
};

/** The end of a product list: a button to load more, and some space. */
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
