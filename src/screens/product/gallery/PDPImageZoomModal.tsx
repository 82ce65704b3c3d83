import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CloseIcon } from '@/components/ui/CloseIcon/CloseIcon';
import { findSeen } from '@/components/ui/CorlaFastImage/seenPictures';
import { IconButton } from '@/components/ui/IconButton/IconButton';
import { Modal } from '@/components/ui/Modal/Modal';
import { PageEdges } from '@/components/ui/Pager/PageEdges';
import { Pager, SWIPED_SIDEWAYS } from '@/components/ui/Pager/Pager';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { usePager } from '@/components/ui/Pager/usePager';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { ZoomableImage } from '@/components/ui/ZoomableImage/ZoomableImage';
import { i18n, keys } from '@/i18n/i18n';
import { resizeProductImage } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';
import type { GallerySlide } from './slides';

type Props = {
  /** The gallery's slide on show, at which the view opens. */
  activeIndex: number;
  imageData: readonly GallerySlide[];
  showZoomModal: boolean;
  handleZoomClose: () => void;
  handleZoomSnapToItem: (index: number) => void;
};

/** A gallery's pictures over the whole window, to be enlarged. */
export function PDPImageZoomModal({ handleZoomClose, showZoomModal, ...pages }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Modal
      accessibilityLabel={i18n.string(keys.accessibility.pdpImage)}
      animationType="fade"
      onRequestClose={handleZoomClose}
      visible={showZoomModal}
    >
      <View style={styles.ground}>
        <ZoomPages {...pages} />
        <SafeAreaView edges={TOP} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
          <IconButton
            label={i18n.string(keys.accessibility.closeBtn)}
            onPress={handleZoomClose}
            style={styles.close}
          >
            <CloseIcon />
          </IconButton>
        </SafeAreaView>
      </View>
    </Modal>
  );
}

type PagesProps = Pick<Props, 'activeIndex' | 'handleZoomSnapToItem' | 'imageData'>;

/** The pages of the view. They are mounted only while it is open, and so begin at the gallery's slide each time. */
function ZoomPages({ activeIndex, handleZoomSnapToItem, imageData }: PagesProps) {
  const { screenHeight: height, screenWidth: width } = useScreenDimensions();
  const { length } = imageData;
  const { handle, index, panHandlers, position, progress } = usePager({ first: activeIndex, length, width });
  const [isEnlarged, setEnlarged] = useState(false);
  const hasPages = length > 1;

  const tell = useEffectEvent(handleZoomSnapToItem);
  useEffect(() => tell(index), [index]);
  return (
    // A finger turns the pages only while the picture is whole.
    <View style={SWIPED} {...(hasPages && !isEnlarged && panHandlers)}>
      <Pager
        data={imageData}
        height={height}
        index={index}
        position={position}
        reach={1}
        renderItem={({ item }) => <ZoomPage onEnlarged={setEnlarged} slide={item} width={width} />}
        width={width}
      />
      {hasPages && !isEnlarged && (
        <PageEdges
          handle={handle}
          nextLabel={i18n.string(keys.accessibility.navigateRight)}
          previousLabel={i18n.string(keys.accessibility.navigateLeft)}
        />
      )}
      {hasPages && (
        <View pointerEvents="none" style={MARKS}>
          <Pagination
            activeWidth={60}
            indicatorSize={6}
            length={length}
            paginationItemType="dot-line"
            progressValue={progress}
          />
        </View>
      )}
    </View>
  );
}

/** The width of a picture in screen widths: it stays sharp when enlarged. */
const SHARPNESS = 4;

type PageProps = { slide: GallerySlide; width: number; onEnlarged: (isEnlarged: boolean) => void };

function ZoomPage({ onEnlarged, slide: { poster, src }, width }: PageProps) {
  const { productImageResizedSource: source } = resizeProductImage(poster ?? src, width, SHARPNESS);
  if (!source) return null;
  const seen = findSeen(source.uri);
  return (
    <ZoomableImage
      onEnlarged={onEnlarged}
      placeholder={seen ? { uri: seen } : undefined}
      source={source}
      style={StyleSheet.absoluteFill}
    />
  );
}

const TOP = ['top'] as const;
const SWIPED = { ...StyleSheet.absoluteFill, ...SWIPED_SIDEWAYS };
const MARKS = { ...StyleSheet.absoluteFill, bottom: 100, top: 'auto' } as const;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  ground: { backgroundColor: systemBackgroundPrimary, flex: 1 },
  close: { left: 26, position: 'absolute', top: 24 },
}));
