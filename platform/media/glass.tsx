import type { GlassProps } from './glass.types';

const SHEEN = 'linear-gradient(160deg, rgba(255, 255, 255, 0.35), rgba(255, 255, 255, 0) 45%)';

/**
 * Returns whether to render a plain color. If the browser can't blur, texts would be hard to read, and some shoppers
 * prefer reduced transparency.
 */
const isPlain = (): boolean =>
  !globalThis.CSS?.supports('backdrop-filter', 'blur(1px)') ||
  matchMedia('(prefers-reduced-transparency: reduce)').matches;

/** Frosted glass that fills its parent and blurs the screen behind it. */
export function Glass({ plainColor, tint }: GlassProps) {
  const style = isPlain()
    ? { backgroundColor: plainColor }
    : {
        backdropFilter: 'blur(20px) saturate(1.4)',
        backgroundColor: tint,
        backgroundImage: SHEEN,
      };
  return <div style={{ ...style, inset: 0, position: 'absolute' }} />;
}
