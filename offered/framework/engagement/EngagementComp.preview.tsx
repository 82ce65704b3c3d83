import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { EngagementComp, type EngagementProps } from './EngagementComp';
import { TagsNavigation } from './TagsNavigation';

/* `npm run look -- offered/framework/engagement/EngagementComp.preview.tsx posts.png --width 1260 --height 1480` */

const paragraphs = [1, 2, 3].map((id) => ({
  private_type: 'Text',
  id: String(id),
  text: 'Washed twice, so that it is soft from the first day on. It keeps you cool at noon and warm at night.',
  containerStyle: { paddingHorizontal: 20, paddingTop: 110 },
}));
const story = { private_type: 'story', private_blocks: paragraphs };
const feed = { private_type: 'feed', private_blocks: paragraphs };

const samples: EngagementProps[] = [
  { animate: true, backButton: true, content: story },
  { animate: true, backButton: true, content: { private_type: 'story', tabbedItems: paragraphs } },
  { animateScroll: true, backButton: true, content: story },
  { content: feed, navBarTitle: 'Spring', renderType: 'carousel' },
  { headerName: 'June', content: feed, welcomeHeader: true },
];

const tags = ['New', 'Stories', 'リネン', 'Shoes'].map((name, order) => ({
  id: name,
  title: name,
  slug: name,
  order,
}));

export default () => (
  <SafeAreaProvider style={styles.page}>
    {samples.map((sample) => (
      <View key={JSON.stringify(sample)} style={styles.screen}>
        <EngagementComp {...sample} />
      </View>
    ))}
    <View style={styles.screen}>
      <TagsNavigation filterContent={() => {}} showAllFilter="All" tags={tags} />
      <TagsNavigation filterContent={() => {}} initialTag="New" tagNavigationType="flex" tags={tags} />
    </View>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({
  page: { backgroundColor: '#eee', flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: 20 },
  screen: { backgroundColor: '#d9b38c', height: 700, overflow: 'hidden', width: 390 },
});
