import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = PropsWithChildren<{ /** Its place in the list, from 0. */ animateIndex?: number }>;

/** The ground of a block in a list over a picture: the first block lies on the picture itself, all others on white. */
export const InboxWrapper = ({ animateIndex = 0, children }: Props) =>
  animateIndex > 0 ? <WhiteInboxWrapper>{children}</WhiteInboxWrapper> : <View>{children}</View>;

export const WhiteInboxWrapper = ({ children }: PropsWithChildren) => (
  <View style={styles.white}>{children}</View>
);

const styles = StyleSheet.create({ white: { backgroundColor: '#fff' } });
