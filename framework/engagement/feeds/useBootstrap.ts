import { useEffect, useState } from 'react';
import type { FeedParts } from './FeedParts';

/** The longest that content waits for its fonts. */
const PATIENCE_MS = 2000;

/** True once the content's settings and fonts have loaded, have failed, or have taken too long. */
export function useBootstrap({ fonts, settings }: FeedParts): boolean {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const end = () => setReady(true);
    const timer = setTimeout(end, PATIENCE_MS);
    settings
      .getGlobalAppSettings()
      .then(() => fonts.loadFonts())
      // Without its fonts, content is set in the platform's own.
      .catch(() => undefined)
      .then(end);
    return () => clearTimeout(timer);
  }, [fonts, settings]);
  return isReady;
}
