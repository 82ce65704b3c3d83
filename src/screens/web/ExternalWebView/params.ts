import { isWebUrl } from '@platform/network/isWebUrl';
import { g } from '@/core/guards/g';

/** Accepts only web URLs, since others, such as `javascript:`, could run code in the app. */
const isPageUrl = (value: unknown): value is string => typeof value === 'string' && isWebUrl(value);

const isScript = g.string().optional();

export const isExternalWebViewParams = g.object({
  uri: isPageUrl,
  /** Runs before each page's content loads. These scripts come from the app's own screens, never from a link. */
  injectedJavaScriptBeforeContentLoaded: isScript,
  injectedJS: isScript,
});
