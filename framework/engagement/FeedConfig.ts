import type { ComponentType } from 'react';
import type { BlockComponent } from './blocks/registry';
import type { CreateEnvironment } from './extensions/FontLoaderService';
import type { Story } from './records';
import type { HandleError } from './service/TarvikError';
import type { Attributes } from './service/TarvikService';

/** The settings of an app's feed. A handler that a screen gives its own feed replaces the one given here. */
export type FeedConfig = {
  appId?: string;
  /** The URL of the feed's service, in place of the deployment's. */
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
  /** The app's own components that content may place. */
  portalComponents?: Readonly<Record<string, ComponentType>>;
  /** The app's own blocks by kind, which replace the feed's blocks of the same kind. */
  layoutComponents?: Readonly<Record<string, BlockComponent>>;
  /** True while the shopper's attributes are still loading. A feed that has kept posts shows them for that long. */
  isReaderComing?: () => boolean;
  /** The time for which kept content counts as fresh. Without it, `useHTTPCache` lets the service decide. */
  cacheTTLMinutes?: number;
  useHTTPCache?: boolean;
  createEnvironment?: CreateEnvironment;
  /** The property whose fonts are loaded if the service's settings name none. */
  createAppId?: string;
  /** Turns the shopper's attributes into the profile that recommended products are selected by. */
  mapPersonalizedFeedProfile?: (attributes: Attributes) => unknown;
};
