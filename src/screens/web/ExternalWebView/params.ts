import { isWebUrl } from '@platform/network/isWebUrl';
import { g } from '@/core/guards/g';

/** Accepts web URLs only: a URL of another kind, `javascript:` say, could run code in the app. */
const isPageAddress = (value: unknown): value is string => typeof value === 'string' && isWebUrl(value);

const isScript = g.string().optional();

export const isPageParams = g.object({
  uri: isPageAddress,
  /** Run before each page's content loads; they come from the app's own screens, never from a link. */
  injectedJavaScriptBeforeContentLoaded: isScript,
  injectedJS: isScript,
});
