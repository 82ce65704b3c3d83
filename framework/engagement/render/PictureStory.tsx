import { SizedImage } from '@framework/engagement/blocks/image/SizedImage';
import type { PictureSource } from '@platform/cachedImage.types';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { PostList } from './PostList';

type Props = ComponentProps<typeof PostList> & { picture: PictureSource };

/** A story that scrolls over a picture as large as the screen. */
export const PictureStory = ({ picture, ...props }: Props) => (
  <>
    <View style={styles.ground}>
      <SizedImage source={picture} style={styles.picture} />
    </View>
    <PostList {...props} isWrapped />
  </>
);

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: '#000', overflow: 'hidden' },
  picture: { ...StyleSheet.absoluteFill, opacity: 0.8, transform: [{ scale: 1.06 }] },
});
