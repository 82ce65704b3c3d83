import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { memo, type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { FeedTag } from './FullEngagementService';

export type TagBarProps = {
  /** The id of the initially selected tag. */
  initialTag?: string;
  /** The label of a first tag that selects all posts. Without a label, there is no such tag. */
  showAllFilter?: string;
  onPressTag?: (tag: FeedTag) => void;
  renderTagNavigationItem?: (tag: FeedTag, isSelected: boolean, index: number) => ReactNode;
  /** The style of the whole tag bar. */
  tagContainerStyle?: StyleProp<ViewStyle>;
  /** "flex" shares the width among the tags; otherwise they scroll horizontally. */
  tagNavigationType?: string;
};

type Props = TagBarProps & { tags: readonly FeedTag[]; filterContent: (tagId: string) => void };

const ALL_TAG_ID = 'all';

/** The tag bar of a feed. A press on a tag filters the feed by it. */
export const TagsNavigation = memo(function TagsNavigation({
  filterContent,
  initialTag,
  onPressTag,
  renderTagNavigationItem,
  showAllFilter,
  tagContainerStyle,
  tagNavigationType,
  tags,
}: Props) {
  const [selected, setSelected] = useState(initialTag);
  const isFlex = tagNavigationType === 'flex';
  const tagStyles = isFlex ? flexStyles : scrollStyles;
  const all = { id: ALL_TAG_ID, title: showAllFilter ?? '', slug: 'show-all-default', order: 0 };

  const press = (tag: FeedTag) => {
    onPressTag?.(tag);
    setSelected(tag.id);
    filterContent(tag.id);
  };

  const items = (showAllFilter ? [all, ...tags] : tags).map((tag, index) => {
    const isSelected = tag.id === selected || (!isFlex && !selected && tag.id === ALL_TAG_ID);
    return (
      <Pressable
        accessibilityRole="tab"
        activeOpacity={0.9}
        aria-selected={isSelected}
        key={tag.id}
        onPress={() => press(tag)}
        style={[
          isFlex && styles.share,
          !renderTagNavigationItem && [tagStyles.tag, isSelected && tagStyles.selectedTag],
        ]}
      >
        {renderTagNavigationItem ? (
          renderTagNavigationItem(tag, isSelected, index)
        ) : (
          <Text style={[tagStyles.title, isSelected && styles.selectedTitle]}>{tag.title}</Text>
        )}
      </Pressable>
    );
  });
  if (isFlex) {
    return (
      <View role="tablist" style={[styles.row, tagContainerStyle]}>
        {items}
      </View>
    );
  }
  return (
    <View role="tablist" style={tagContainerStyle}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {items}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  share: { flex: 1 },
  selectedTitle: { color: '#000' },
});

const scrollStyles = StyleSheet.create({
  tag: {
    backgroundColor: '#000',
    borderColor: '#000',
    borderRadius: 50,
    borderWidth: 1,
    marginLeft: 10,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  selectedTag: { backgroundColor: '#fff' },
  title: { color: '#fff', fontSize: 14, fontWeight: '500', paddingHorizontal: 8, paddingVertical: 5 },
});

const flexStyles = StyleSheet.create({
  tag: { backgroundColor: '#eee', padding: 10 },
  selectedTag: { backgroundColor: '#fff' },
  title: { color: '#666', fontSize: 14, fontWeight: '500' },
});
