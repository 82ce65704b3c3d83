import { number } from '@framework/guards/readers';
import { StyleSheet, View } from 'react-native';
import { defineBlock } from '../blocks/defineBlock';

/** The ground of a block in a list over a picture: the first block lies on the picture itself, all others on white. */
export const InboxWrapper = defineBlock(
  { /** Its place in the list, from 0. */ animateIndex: number },
  ({ animateIndex = 0, children }) => <View style={animateIndex > 0 && styles.white}>{children}</View>,
);

export const WhiteInboxWrapper = defineBlock({}, ({ children }) => (
  <View style={styles.white}>{children}</View>
));

const styles = StyleSheet.create({ white: { backgroundColor: '#fff' } });
