import type { GlassProps } from './glass.types';

const REFLECTION = 'linear-gradient(160deg, rgba(255, 255, 255, 0.35), rgba(255, 255, 255, 0) 45%)';

/**
 * Returns whether to render a plain color. Text would be hard to read if the browser can't blur, and some shoppers
 * prefer reduced transparency.
 */
const needsFallback = (): boolean =>
  !globalThis.CSS?.supports('backdrop-filter', 'blur(1px)') ||
  matchMedia('(prefers-reduced-transparency: reduce)').matches;

/** Frosted glass that fills its parent and blurs the screen behind it. */
export function Glass({ fallbackColor, tint }: GlassProps) {
  const style = needsFallback()
    ? { backgroundColor: fallbackColor }
    : {
        backdropFilter: 'blur(20px) saturate(1.4)',
        backgroundColor: tint,
        backgroundImage: REFLECTION,
      };
  return <div style={{ ...style, inset: 0, position: 'absolute' }} />;
}
