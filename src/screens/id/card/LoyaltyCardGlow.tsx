import lightBeam from '@assets/images/lightBeam.png';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { Masked } from '@platform/media/masked';
import { use } from 'react';
import { Image } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { Rotating } from '@/components/ui/Loader/Rotating';
import { SHIMMER_DURATION_MS, SHIMMER_OVERLAY_BLEED } from './cardSize';

type Props = {
  width: number;
  height: number;
  borderRadius: number;
  shimmerColor: string;
};

/** A short bright arc of the card's color, which travels around its edge while the shopper sees it. */
export function LoyaltyCardGlow({ borderRadius, height, shimmerColor, width }: Props) {
  const isInSight = use(InViewContext);
  const isCalm = useReducedMotion();
  if (width <= 0 || height <= 0) return null;
  const outerWidth = width + 2 * SHIMMER_OVERLAY_BLEED;
  const outerHeight = height + 2 * SHIMMER_OVERLAY_BLEED;
  // The beam reaches every corner at any angle.
  const size = Math.ceil(Math.hypot(outerWidth, outerHeight));
  const left = (outerWidth - size) / 2;
  const top = (outerHeight - size) / 2;
  return (
    <Masked drawing={renderEdge(width, height, borderRadius)}>
      <Rotating
        isRotating={isInSight && !isCalm}
        periodMs={SHIMMER_DURATION_MS}
        style={{ height: size, left, position: 'absolute', top, width: size }}
      >
        <Image source={lightBeam} style={{ height: size, width: size }} tintColor={shimmerColor} />
      </Rotating>
    </Masked>
  );
}

const LINE_WIDTH = 1.5;
/** Laid over one another, these lines fade away as a blurred one does: the further out, the more gently. */
const HALO = Array.from({ length: 16 }, (_, ring) => ({
  lineWidth: (ring + 1) * 2.75,
  opacity: 0.08 * (1 - ring / 16),
}));

/** A bright line just within the edge, and its soft glow to both sides. */
function renderEdge(width: number, height: number, borderRadius: number): string {
  const inset = LINE_WIDTH / 2;
  const start = SHIMMER_OVERLAY_BLEED + inset;
  const box = [
    `x="${start}" y="${start}" rx="${Math.max(borderRadius - inset, 0)}"`,
    `width="${Math.max(width - LINE_WIDTH, 0)}" height="${Math.max(height - LINE_WIDTH, 0)}"`,
  ].join(' ');
  const stroke = (lineWidth: number, opacity: number) =>
    `<rect ${box} fill="none" stroke="#fff" stroke-width="${lineWidth}" stroke-opacity="${opacity}"/>`;
  const halo = HALO.map(({ lineWidth, opacity }) => stroke(lineWidth, opacity)).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg">${halo}${stroke(LINE_WIDTH, 1)}</svg>`;
}
