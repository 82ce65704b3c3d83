import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { use, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Gap } from '@/components/ui/Gap';
import { LoyaltyCarousel } from '@/components/ui/Pager/LoyaltyCarousel';
import type { CarouselEntry } from '@/components/ui/Pager/Pager';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { resizeShopifyImageURI } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { GATE_BACKGROUND_COLOR, GradientOverlay } from './GradientOverlay';
import { onboardingSlidesQuery } from './onboardingSlidesQuery';
import { type Slide, toSlides } from './toSlides';

const FADE_MS = 300;

/** Images that load within this time appear without a fade, since the shopper hasn't seen the screen without them. */
const NO_FADE_MS = 300;

/** Returns an opacity that fades in when `show` is called. */
function useFadeIn() {
  const [fade] = useState(() => {
    const opacity = new Animated.Value(0);
    const start = performance.now();
    const show = () => {
      const duration = performance.now() - start < NO_FADE_MS ? 0 : FADE_MS;
      Animated.timing(opacity, { duration, toValue: 1, useNativeDriver: true }).start();
    };
    return { opacity, show };
  });
  return fade;
}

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

type SlideProps = {
  slide: Slide;
  /** Called when the image has loaded or failed. */
  onReady: () => void;
};

/** A slide behind the start gate: a full-screen image with its text. */
function StartSlide({ slide: { description, image, title }, onReady }: SlideProps) {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const { palette, styles } = useStyles(stylesFactory);
  const { opacity, show } = useFadeIn();
  const handleImage = () => {
    show();
    onReady();
  };
  return (
    <View style={{ height: screenHeight, width: screenWidth }}>
      <Animated.View style={[styles.image, { opacity }]}>
        <CorlaFastImage
          onError={onReady}
          onLoad={handleImage}
          resizeMode="cover"
          source={{ uri: resizeShopifyImageURI(image.uri, screenHeight, screenHeight) }}
          style={StyleSheet.absoluteFill}
        />
        <GradientOverlay />
      </Animated.View>
      {(title || description) && (
        <View style={[styles.textContainer, { bottom: 0.38 * screenHeight }]}>
          {title && (
            <Text
              accessibilityRole="header"
              color={palette.white}
              letterSpacing={0}
              lineHeight={14}
              style={styles.text}
              textAlign="center"
              textTransform="none"
              type="proxima-bold-md"
            >
              {title}
            </Text>
          )}
          {title && description && <Gap height={6} />}
          {description && (
            <Text
              color={palette.white}
              letterSpacing={0}
              lineHeight={10}
              style={styles.text}
              textAlign="center"
              type="proxima-2xs"
            >
              {description}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

const stylesFactory = createStyles({
  // Visible while an image is being decoded.
  image: { ...StyleSheet.absoluteFill, backgroundColor: GATE_BACKGROUND_COLOR },
  textContainer: { left: 18, position: 'absolute', right: 18 },
  text: {
    textShadowColor: 'rgba(0, 0, 0, 0.35)',
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 8,
  },
});
