import { useState } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { CorlaFeed } from '@/screens/discover/CorlaFeed';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { storeHandle: string; isVisible: boolean; close: () => void };

/** The feed of a store: posts published for all stores, and for this one. */
export function StoreFeed({ close, isVisible, storeHandle }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  /** Whether the service has responded. Until then, a feed without posts is one that could not be loaded. */
  const [hasResponse, setHasResponse] = useState(false);
  return (
    <CorlaFeed
      containerStyle={styles.background}
      transformContent={(posts) => {
        setHasResponse(true);
        return posts;
      }}
      handleDeeplink={(url) => {
        close();
        push(url);
      }}
      renderFeed={(feed) =>
        hasResponse && feed.data.length === 0 ? (
          <Text style={styles.emptyMessage} textAlign="center" type="georgia-sm">
            {i18n.string(keys.feed.nothingInStore)}
          </Text>
        ) : (
          <ScrollableFeed {...feed} contentContainerStyle={CONTENT_STYLE} isVisible={isVisible} />
        )
      }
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
