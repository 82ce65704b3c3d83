import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { scenery } from '../blocks/previews/scenery';
import { EngagementCompGhost } from './EngagementCompGhost';
import { FeedContext } from './FeedContext';
import { PagedList } from './PagedList';
import { Posts } from './Posts';

/* `npm run look -- framework/engagement/feeds/Feeds.preview.tsx feeds.png --width 1260 --height 1560` */

const light = { color: '#fff', fontSize: 28, fontWeight: '600' };
const title = { private_type: 'Text', text: 'Linen for warm days', textStyle: light };
const button = {
  private_type: 'CTA',
  text: 'Read the story',
  containerStyle: { justifyContent: 'flex-start', marginTop: 12 },
  buttonStyle: { backgroundColor: '#fff', borderRadius: 22, paddingHorizontal: 20, paddingVertical: 12 },
};
const body = { fontSize: 16, lineHeight: 24 };
const inset = { paddingHorizontal: 20, paddingVertical: 8 };
const paragraphs = [1, 2, 3].map((id) => ({
  private_type: 'Text',
  id: String(id),
  text: 'Washed twice, so that it is soft from the first day on. It keeps you cool at noon and warm at night.',
  textStyle: body,
  containerStyle: inset,
}));
const page = {
  id: '1',
  containers: {
    backgroundContainer: {
      media: { src: scenery.uri },
      style: { paddingBottom: 32, paddingLeft: 20, paddingTop: 40 },
    },
    topContainer: { private_blocks: [{ ...title, text: 'Top' }] },
    middleContainer: {
      private_blocks: [{ ...title, text: 'Centre' }],
      options: { verticalAlignment: 'center' },
    },
    bottomContainer: { private_blocks: [title, button], options: { verticalAlignment: 'bottom' } },
  },
};

export default () => (
  <SafeAreaProvider style={styles.page}>
    <Screen name="A post that fills the screen">
      <FeedContext value={{ renderFeed: (feed) => <PagedList {...feed} /> }}>
        <Posts content={{ private_blocks: [page], private_type: 'stacked-feed' }} />
      </FeedContext>
    </Screen>
    <Screen name="A story with a back button">
      <Posts
        backButton
        content={{
          private_type: 'story',
          private_blocks: [{ ...paragraphs[0], containerStyle: { ...inset, marginTop: 110 } }],
        }}
      />
    </Screen>
    <Screen name="A story over an image">
      <Posts
        content={{ fullScreenCardImage: scenery, private_blocks: [{ ...title, id: 't' }, ...paragraphs] }}
      />
    </Screen>
    <Screen name="A loading feed">
      <EngagementCompGhost />
    </Screen>
    <Screen name="An empty story">
      <Posts content={{}} />
    </Screen>
  </SafeAreaProvider>
);

type ScreenProps = { children: ReactNode; name: string };

const Screen = ({ children, name }: ScreenProps) => (
  <View>
    <Text style={styles.name}>{name}</Text>
    <View style={styles.screen}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { backgroundColor: '#eee', flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: 20 },
  name: { fontSize: 13, paddingBottom: 8 },
  screen: { backgroundColor: '#fff', height: 700, overflow: 'hidden', width: 390 },
});
