import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useNavigator } from '@/navigation/navigator';
import { CorlaFeed } from '@/screens/discover/CorlaFeed';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { storeHandle: string; isOnShow: boolean; close: () => void };

/** What is published for every store, and for this one. */
export function StoreFeed({ close, isOnShow, storeHandle }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  return (
    <CorlaFeed
      containerStyle={styles.ground}
      handleDeeplink={(address) => {
        close();
        push(address);
      }}
      renderFeed={(feed) => (
        <ScrollableFeed {...feed} contentContainerStyle={BELOW_LAST} isOnShow={isOnShow} />
      )}
      renderLoader={() => <LoadingScreen />}
      tagContainerStyle={styles.ground}
      tags={['in-store', `in-store_${storeHandle}`]}
    />
  );
}

const BELOW_LAST = { paddingBottom: 120 };

const stylesFactory = createStyles(({ drawingBackground }) => ({
  ground: { backgroundColor: drawingBackground },
}));
