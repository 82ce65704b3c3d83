import { StyleSheet } from 'react-native';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import type { CarouselHandle } from './createPagerMotion';

type Props = { handle: CarouselHandle; nextLabel: string; previousLabel: string };

/** Invisible buttons at the left and right edge, which change the page. */
export const PagerEdgeButtons = ({ handle, nextLabel, previousLabel }: Props) => (
  <>
    <Pressable
      accessibilityLabel={previousLabel}
      accessibilityRole="button"
      onPress={handle.prev}
      style={[styles.edge, { left: 0 }]}
    />
    <Pressable
      accessibilityLabel={nextLabel}
      accessibilityRole="button"
      onPress={handle.next}
      style={[styles.edge, { right: 0 }]}
    />
  </>
);

const styles = StyleSheet.create({ edge: { bottom: 0, position: 'absolute', top: 0, width: 48 } });
