import { readStoredImage } from '@framework/engagement/blocks/image/imageCache';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { findLoadedCopy } from '@/components/ui/CorlaFastImage/loadedImages';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ZoomableImage } from '@/components/ui/ZoomableImage';
import { logError } from '@/core/logging/console';
import { getImageURIForSlot } from '@/theme/imageSizing';
import { ZoomWindow } from './ZoomWindow';

type Props = { isOpen: boolean; setOpen: (isOpen: boolean) => void; url?: string };

/** The width of the image in screen widths, so that it stays sharp when enlarged. */
const RESOLUTION_FACTOR = 3;

/** Images that only decorate a page, and are not worth enlarging. */
const DECORATIVE_IMAGES = [
  '5v55e3z3-er4o-4d75-ad83-6109id3508u4-1701461293802-grad.png',
  '77fbb50d-3a5a-4b16-806f-bd03372f5b04-1689083302467-Blank Image.png',
  'Transparent Gradient.png',
];

/** A full-window image that the shopper can enlarge. */
export function ImageZoomModal({ isOpen, setOpen, url }: Props) {
  const { screenWidth } = useScreenDimensions();
  if (!url || DECORATIVE_IMAGES.some((name) => url.includes(name))) return null;

  const imageSize = screenWidth * RESOLUTION_FACTOR;
  const uri = getImageURIForSlot(url, { height: imageSize, isContained: true, width: imageSize });
  return (
    <ZoomWindow isOpen={isOpen} onClose={() => setOpen(false)}>
      <EnlargedImage url={uri} />
    </ZoomWindow>
  );
}

/** Shows the post's copy on the device at once. If the image's host has a larger one, that follows. */
function EnlargedImage({ url }: { url: string }) {
  const copy = findLoadedCopy(url) ?? url;
  const [stored, setStored] = useState<string>();
  useEffect(() => {
    readStoredImage(copy).then(setStored, logError);
  }, [copy]);
  const uri = copy === url && stored ? stored : url;
  return <ZoomableImage loadedCopy={stored} style={StyleSheet.absoluteFill} uri={uri} />;
}
