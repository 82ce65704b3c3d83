import type { ComponentType } from 'react';
import type { BlockComponent } from './blocks/registry';
import type { AppBuilderEnvironment } from './extensions/FontLoaderService';
import type { Story } from './records';
import type { HandleError } from './service/TarvikError';
import type { Attributes } from './service/TarvikService';

/** The settings of an app's feed. Handlers passed by a screen override the ones given here. */
export type FeedConfig = {
  appId?: string;
  /** The URL of the feed's service. Defaults to the deployment's. */
  apiURL?: string;
  handleAnalytics?: (
    postId: string | null,
    title: string | null,
    action: string | null,
    url: unknown,
    eventId: string | null,
  ) => void;
  handleCloseStory?: (postId?: string) => void;
  handleDeeplink?: (url: string) => void;
  handleError?: HandleError;
  handleModalOpen?: (name: string) => void;
  handleShowStory?: (postId: string, story?: Story) => void;
  /** App components that content can embed. */
  portalComponents?: Readonly<Record<string, ComponentType>>;
  /** App blocks by type, which override the feed's blocks of the same type. */
  layoutComponents?: Readonly<Record<string, BlockComponent>>;
  /** True while the shopper's attributes are still loading. Until then, the feed shows its cached posts. */
  areAttributesLoading?: () => boolean;
  /** How long cached content stays fresh. By default, see `useHTTPCache`. */
  cacheTTLMinutes?: number;
  /** Without `cacheTTLMinutes`: whether content stays fresh until the expiry date in the response. */
  useHTTPCache?: boolean;
  /** The deployment from which published pages and fonts are loaded. "uat" is for tests. */
  createEnvironment?: AppBuilderEnvironment;
  /** The app in the app-builder whose fonts are loaded if the service's settings don't name another. */
  createAppId?: string;
  /** Maps the shopper's attributes to the profile that product recommendations are based on. */
  mapPersonalizedFeedProfile?: (attributes: Attributes) => unknown;
};
