import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import type { ComponentType } from 'react';
import type { FeedConfig } from '../FeedConfig';
import type { FeedFetches } from '../service/FeedFetches';
import type { Reporters } from '../service/Reporters';
import type { Service } from '../service/TarvikService';
import type { FontLoaderService } from '../services/FontLoaderService';
import type { GlobalAppSettingsService } from '../services/GlobalAppSettingsService';
import type { PlausibleService } from '../services/PlausibleService';

/** The renderer and the services that all feeds and stories of an app share. */
export type FeedParts = Pick<FeedConfig, 'isReaderComing'> & {
  EngagementComp: ComponentType<EngagementProps>;
  fetches: FeedFetches;
  fonts: FontLoaderService;
  plausibleService: PlausibleService;
  reporters: Reporters;
  service: Service;
  settings: GlobalAppSettingsService;
};
