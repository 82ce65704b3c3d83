import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { TarvikFeed } from '@/screens/discover/feed-config/feed';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { storeHandle: string; isVisible: boolean; close: () => void };

/** The feed of a store: posts published for all stores, and for this one. */
export function StoreFeed({ close, isVisible, storeHandle }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { handleDeeplink, handleShowStory } = useFeedNavigation();
  return (
    <TarvikFeed
      handleShowStory={handleShowStory}
      containerStyle={styles.background}
      handleDeeplink={(url) => {
        close();
        handleDeeplink(url);
      }}
      renderEmpty={() => (
        <Text style={styles.emptyMessage} textAlign="center" type="georgia-sm">
          {i18n.string(keys.feed.nothingInStore)}
        </Text>
      )}
      renderFeed={(feed) => (
        <ScrollableFeed {...feed} contentContainerStyle={CONTENT_STYLE} isVisible={isVisible} />
      )}
      renderGhost={() => <LoadingScreen />}
      tags={['in-store', `in-store_${storeHandle}`]}
    />
  );
}

const CONTENT_STYLE = { paddingBottom: 120 };

const stylesFactory = createStyles(({ drawingBackground }) => ({
  background: { backgroundColor: drawingBackground },
  emptyMessage: { marginHorizontal: 40, marginVertical: 'auto' },
}));
