import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import type { ComponentType } from 'react';
import type { FontLoaderService } from '../extensions/FontLoaderService';
import type { GlobalAppSettingsService } from '../extensions/GlobalAppSettingsService';
import type { PlausibleService } from '../extensions/PlausibleService';
import type { FeedConfig } from '../FeedConfig';
import type { FeedFetches } from '../service/FeedFetches';
import type { Reporters } from '../service/Reporters';
import type { Service } from '../service/TarvikService';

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
