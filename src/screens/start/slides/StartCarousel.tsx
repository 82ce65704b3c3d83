import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { use, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { LoyaltyCarousel } from '@/components/ui/Pager/LoyaltyCarousel';
import type { CarouselEntry } from '@/components/ui/Pager/Pager';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { onboardingSlidesQuery } from './onboardingSlidesQuery';
import { StartSlide } from './StartSlide';
import { type Slide, toSlides } from './toSlides';
import { useFadeIn } from './useFadeIn';

/** The shop's full-screen slides. They appear once the first one has its image, and then call `onImage`. */
export function StartCarousel({ onImage }: { onImage: () => void }) {
  // No requests while the login covers the slides: a sign-in clears the cache, and the slides don't appear again.
  const { data } = useDefinedPagedQuery(onboardingSlidesQuery(), { enabled: use(InViewContext) });
  const slides = toSlides(data);
  const { screenHeight } = useScreenDimensions();
  const { opacity, show } = useFadeIn();
  const [isVisible, setVisible] = useState(false);
  const handleImage = () => {
    if (!isVisible) show();
    setVisible(true);
    onImage();
  };
  const renderSlide = ({ item }: CarouselEntry<Slide>) => <StartSlide onReady={handleImage} slide={item} />;
  return (
    <ThemeProvider themeName="dark">
      <Animated.View style={[styles.screen, { opacity }]}>
        <LoyaltyCarousel
          data={slides}
          height={screenHeight}
          paginationStyle={{ bottom: 0.38 * screenHeight - 26, top: 'auto' }}
          paginationType="dot-line"
          renderCarouselItem={renderSlide}
        />
      </Animated.View>
    </ThemeProvider>
  );
}

// Compensates for the carousel, which removes a screen's horizontal padding.
const styles = StyleSheet.create({ screen: { ...StyleSheet.absoluteFill, paddingHorizontal: 20 } });
