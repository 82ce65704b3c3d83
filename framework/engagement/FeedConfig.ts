import type { ComponentType } from 'react';
import type { BlockComponent } from './blocks/registry';
import type { Story } from './records';
import type { TarvikErrorCode } from './service/TarvikError';
import type { Attributes } from './service/TarvikService';
import type { CreateEnvironment } from './services/FontLoaderService';

/** What an app's feed is set up with. The screens' own handlers come before these. */
export type FeedConfig = {
  appId?: string;
  handleAnalytics?: (
    postId: string | null,
    title: string | null,
    action: string | null,
    url: unknown,
    eventId: string | null,
  ) => void;
  handleCloseStory?: () => void;
  handleDeeplink?: (address: string) => void;
  handleError?: (code: TarvikErrorCode) => void;
  handleModalOpen?: (name: string) => void;
  handleShowStory?: (postId: string, story?: Story) => void;
  /** The app's own components that content may place. */
  portalComponents?: Readonly<Record<string, ComponentType>>;
  /** Blocks that take the place of those of the same kind. */
  layoutComponents?: Readonly<Record<string, BlockComponent>>;
  /** Whether more will be known of the reader in a moment. Until then feeds go on showing what they showed last. */
  isReaderComing?: () => boolean;
  /** How long kept content counts as fresh; without that, `useHTTPCache` lets the service say so. */
  cacheTTLMinutes?: number;
  useHTTPCache?: boolean;
  createEnvironment?: CreateEnvironment;
  /** Whose fonts count while the settings name no other. */
  createAppId?: string;
  /** Shapes what products are chosen by. */
  mapPersonalizedFeedProfile?: (attributes: Attributes) => unknown;
};
