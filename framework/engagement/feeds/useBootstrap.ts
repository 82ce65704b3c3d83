import { useEffect, useState } from 'react';
import type { FeedParts } from './FeedParts';

/** Content that is there is not held back any longer than this for the fonts that it is set in. */
const PATIENCE_MS = 2000;

/** Whether the content's settings and fonts are there, or are not to be waited for. */
export function useBootstrap({ fonts, settings }: FeedParts): boolean {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const end = () => setReady(true);
    const timer = setTimeout(end, PATIENCE_MS);
    settings
      .getGlobalAppSettings()
      .then(() => fonts.loadFonts())
      // Texts are then set in the platform's own.
      .catch(() => undefined)
      .then(end);
    return () => clearTimeout(timer);
  }, [fonts, settings]);
  return isReady;
}
