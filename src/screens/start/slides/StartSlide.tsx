import { Animated, StyleSheet, View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Gap } from '@/components/ui/Gap';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { resizeShopifyImageURI } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';
import { GATE_BACKGROUND_COLOR, GradientOverlay } from './GradientOverlay';
import type { Slide } from './toSlides';
import { useFadeIn } from './useFadeIn';

type Props = {
  slide: Slide;
  /** Called when the image has loaded or failed. */
  onReady: () => void;
};

/** A slide behind the start gate: a full-screen image with its text. */
export function StartSlide({ slide: { description, image, title }, onReady }: Props) {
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
