import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { CarouselHeader, type CarouselHeaderProps } from '@/screens/product/carousel/CarouselHeader';

/** The frame of a portal in the feed, with the same header and spacing as its product carousels. */
export const PortalSection = ({ children, ...header }: PropsWithChildren<CarouselHeaderProps>) => (
  <View style={styles.section}>
    <CarouselHeader {...header} />
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { paddingBottom: 40, paddingHorizontal: 20, paddingTop: 16 } });
