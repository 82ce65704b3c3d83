import lightBeam from '@assets/images/lightBeam.png';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { Masked } from '@platform/media/masked';
import { use } from 'react';
import { Image } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { Rotating } from '@/components/ui/Rotating';
import { brightenColor, whitenColor } from '@/core/utilities/colors';
import { CARD_BORDER_RADIUS, SHIMMER_DURATION_MS, SHIMMER_OVERLAY_BLEED } from './cardSize';

const WHITE = '#ffffff';

/** Returns a brighter version of the card's color. */
function getShimmerColor(cardColor: string | undefined): string {
  const bright = cardColor && brightenColor(cardColor, 1);
  return (bright && whitenColor(bright, 0.675)) || WHITE;
}

type Props = { cardColor: string | undefined; height: number; width: number };

/** A short bright arc in the card's color that moves around its edge while the card is in view. */
export function LoyaltyCardGlow({ cardColor, height, width }: Props) {
  const isInView = use(InViewContext);
  const isMotionReduced = useReducedMotion();
  if (width <= 0 || height <= 0) return null;
  const outerWidth = width + 2 * SHIMMER_OVERLAY_BLEED;
  const outerHeight = height + 2 * SHIMMER_OVERLAY_BLEED;
  // Large enough to reach every corner at any angle.
  const size = Math.ceil(Math.hypot(outerWidth, outerHeight));
  const left = (outerWidth - size) / 2;
  const top = (outerHeight - size) / 2;
  return (
    <Masked mask={renderEdge(width, height)}>
      <Rotating
        isRotating={isInView && !isMotionReduced}
        periodMs={SHIMMER_DURATION_MS}
        style={{ height: size, left, position: 'absolute', top, width: size }}
      >
        <Image
          source={lightBeam}
          style={{ height: size, width: size }}
          tintColor={getShimmerColor(cardColor)}
        />
      </Rotating>
    </Masked>
  );
}

const LINE_WIDTH = 1.5;
/** Stacked strokes that get wider and fainter, which looks like a blur. */
const HALO = Array.from({ length: 16 }, (_, ring) => ({
  lineWidth: (ring + 1) * 2.75,
  opacity: 0.08 * (1 - ring / 16),
}));

/** Returns the SVG of a bright line just inside the edge, with a soft glow on both sides. */
function renderEdge(width: number, height: number): string {
  const inset = LINE_WIDTH / 2;
  const start = SHIMMER_OVERLAY_BLEED + inset;
  const box = [
    `x="${start}" y="${start}" rx="${CARD_BORDER_RADIUS - inset}"`,
    `width="${Math.max(width - LINE_WIDTH, 0)}" height="${Math.max(height - LINE_WIDTH, 0)}"`,
  ].join(' ');
  const stroke = (lineWidth: number, opacity: number) =>
    `<rect ${box} fill="none" stroke="#fff" stroke-width="${lineWidth}" stroke-opacity="${opacity}"/>`;
  const halo = HALO.map(({ lineWidth, opacity }) => stroke(lineWidth, opacity)).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg">${halo}${stroke(LINE_WIDTH, 1)}</svg>`;
}
