import { Modal } from '@framework/ui-kit/Modal';
import { PageIndicator } from '@framework/ui-kit/PageIndicator';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ZoomImages, type ZoomImagesProps } from './ZoomImages';

export type ZoomModalProps = {
  /** Replaces the whole content of the zoom. */
  renderModalContent?: (closeZoom: () => void) => ReactNode;
  renderPageIndicator?: (currentIndex: number, count: number) => ReactNode;
  dotStyle?: StyleProp<ViewStyle>;
  dotActiveStyle?: StyleProp<ViewStyle>;
  pageIndicatorZoomStyle?: StyleProp<ViewStyle>;
};

type Props = ZoomModalProps &
  Omit<ZoomImagesProps, 'children' | 'zoom'> & {
    zoom: ZoomImagesProps['zoom'] | undefined;
  };

export function ZoomModal({ renderModalContent, zoom, ...props }: Props) {
  return (
    <Modal
      navigationBarTranslucent
      onRequestClose={props.closeZoom}
      statusBarTranslucent
      transparent
      visible={zoom !== undefined}
    >
      {zoom &&
        (renderModalContent ? (
          renderModalContent(props.closeZoom)
        ) : (
          <ZoomImages zoom={zoom} {...props}>
            <ZoomDots currentIndex={zoom.index} {...props} />
          </ZoomImages>
        ))}
    </Modal>
  );
}

function ZoomDots({
  currentIndex,
  dotActiveStyle,
  dotStyle,
  images,
  pageIndicatorZoomStyle,
  renderPageIndicator,
}: Omit<Props, 'renderModalContent' | 'zoom'> & { currentIndex: number }) {
  return (
    <View pointerEvents="box-none" style={[styles.dots, pageIndicatorZoomStyle]}>
      {renderPageIndicator ? (
        renderPageIndicator(currentIndex, images.length)
      ) : (
        <PageIndicator
          currentIndex={currentIndex}
          dotActiveStyle={dotActiveStyle}
          dotStyle={dotStyle}
          itemsCount={images.length}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ dots: { bottom: 20, position: 'absolute', width: '100%' } });
