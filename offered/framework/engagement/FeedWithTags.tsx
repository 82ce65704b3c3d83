import { TarvikFeed, type TarvikFeedProps } from '@framework/engagement/feeds/TarvikFeed';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FeedTag } from './FullEngagementService';
import { fetchTags } from './operations';
import { type TagBarProps, TagsNavigation } from './TagsNavigation';

/** A feed below a bar with its tags. A press on a tag shows only the posts with that tag. */
export function FeedWithTags({ initialTag, onRefresh, tags, ...props }: TarvikFeedProps & TagBarProps) {
  const [availableTags, setAvailableTags] = useState<readonly FeedTag[]>([]);
  const [selectedTag, setSelectedTag] = useState(initialTag);
  const loadTags = () => fetchTags(tags).then(setAvailableTags, console.warn);
  const loadInitially = useEffectEvent(loadTags);
  useEffect(() => void loadInitially(), []);
  return (
    <View style={styles.frame}>
      {availableTags.length > 1 && (
        <TagsNavigation
          {...props}
          filterContent={setSelectedTag}
          initialTag={initialTag}
          tags={availableTags}
        />
      )}
      <TarvikFeed
        {...props}
        // The posts of another tag are another feed, which starts at its top.
        key={selectedTag}
        onRefresh={() => {
          loadTags();
          onRefresh?.();
        }}
        tags={selectedTag ?? tags}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
