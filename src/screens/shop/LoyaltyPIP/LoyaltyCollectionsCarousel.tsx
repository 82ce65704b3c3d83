import { useInertUnless } from '@platform/controls/useInertUnless';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { getCollectionImage, getSubcollectionData } from '@/commerce/collections/navImages';
import { isLegible } from '@/core/utilities/colors';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { parseRichText } from '@/screens/product/parseRichText';
import { PIPCollectionsCarousel } from '@/screens/shop/productIndex/header/PIPCollectionsCarousel';
import { darkMode } from '@/theme/palettes';
import { ThemeProvider } from '@/theme/ThemeProvider';
import type { OfferCollections } from './useOfferCollections';

type Props = {
  isOpen: boolean;
  onRequestClose: () => void;
  /** Called when the current collection is pressed. */
  scrollToTop: () => void;
  subcollections: OfferCollections['subcollections'];
};

const ANIMATION_MS = 400;
const SLIDE_DISTANCE = 16;

/** An expandable row of an offer's collections with their images, above the products. */
export function LoyaltyCollectionsCarousel({ isOpen, onRequestClose, scrollToTop, subcollections }: Props) {
  const { open } = useNavigator();
  const { secondaryHexColor } = useTierInfo();
  const [wasOpened, setWasOpened] = useState(isOpen);
  const [height, setHeight] = useState(0);
  const progress = useSharedValue(0);
  const inertProps = useInertUnless(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);

  const isMeasured = height > 0;
  useEffect(() => {
    if (isMeasured) progress.set(withTiming(Number(isOpen), { duration: ANIMATION_MS }));
  }, [isMeasured, isOpen, progress]);

  const expandStyle = useAnimatedStyle(() => ({
    height: height * progress.get(),
    opacity: progress.get(),
    transform: [{ translateY: SLIDE_DISTANCE * (progress.get() - 1) }],
  }));
  if (!wasOpened) return null;
  const cards = subcollections.map((collection) => ({
    id: collection.id,
    title: collection.title,
    description: parseRichText(getSubcollectionData(collection).shortDescription)?.[0],
    image: getCollectionImage(collection),
    onPress: () => {
      if (collection.isCurrent) return scrollToTop();
      onRequestClose();
      open(collection.path);
    },
  }));
  return (
    <Animated.View
      {...inertProps}
      accessibilityLabel={i18n.string(keys.accessibility.collectionsCarousel)}
      accessibilityRole="menu"
      aria-expanded={isOpen}
      pointerEvents={isOpen ? 'auto' : 'none'}
      style={[styles.clip, { backgroundColor: secondaryHexColor }, expandStyle]}
    >
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.content}>
        <ThemeProvider themeName={isLegible(darkMode.textPrimary, secondaryHexColor) ? 'dark' : 'light'}>
          <PIPCollectionsCarousel collections={cards} />
        </ThemeProvider>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  // The content keeps its full height while the row expands.
  content: { left: 0, paddingBottom: 20, position: 'absolute', right: 0, top: 0 },
});
