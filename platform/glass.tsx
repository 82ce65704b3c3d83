import type { GlassProps } from './glass.types';

const SHEEN = 'linear-gradient(160deg, rgba(255, 255, 255, 0.35), rgba(255, 255, 255, 0) 45%)';

/** Unblurred, what lies behind would disturb the texts on the glass; and some shoppers ask for less transparency. */
const isPlain = (): boolean =>
  !globalThis.CSS?.supports('backdrop-filter', 'blur(1px)') ||
  matchMedia('(prefers-reduced-transparency: reduce)').matches;

/** Fills its parent with frosted glass, through which the screen behind shows blurred. */
export function Glass({ plainColor, tint }: GlassProps) {
  const look = isPlain()
    ? { backgroundColor: plainColor }
    : {
        backdropFilter: 'blur(20px) saturate(1.4)',
        backgroundColor: tint,
        backgroundImage: SHEEN,
      };
  return <div style={{ ...look, inset: 0, position: 'absolute' }} />;
}
