import { g } from '@/core/guards/g';
import { isWebAddress } from '@/navigation/deepLinks/linkParts';

/** Only pages of the web: an address of another kind could run in the app's own place. */
const isPageAddress = (value: unknown): value is string => typeof value === 'string' && isWebAddress(value);

const isScript = g.string().optional();

export const isPageParams = g.object({
  uri: isPageAddress,
  /** Run before each page's content loads; they come from the app's own screens, never from a link. */
  injectedJavaScriptBeforeContentLoaded: isScript,
  injectedJS: isScript,
});
