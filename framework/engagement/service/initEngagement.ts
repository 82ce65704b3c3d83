import {
  type BlockComponent,
  defaultBlockComponents,
  withComponents,
} from '@framework/engagement/blocks/registry';
import type { EngagementSetup } from '@framework/engagement/render/rendererProps';
import { WithEngagement } from '@framework/engagement/render/WithEngagement';
import '@framework/engagement/blocks/registerBlocks';
import { type EngagementConfig, EngagementService } from './EngagementService';

type Config = EngagementConfig &
  Omit<EngagementSetup, 'api' | 'registry'> & {
    /** The app's own blocks, which override those of the same type. */
    components?: Readonly<Record<string, BlockComponent>>;
  };

/** Creates the client of the engagement service, and the component that renders its posts. */
export function initEngagement({ components, ...config }: Config) {
  const engagementService = new EngagementService(config);
  const registry = withComponents(defaultBlockComponents, components);
  return {
    engagementService,
    EngagementComp: WithEngagement({ ...config, api: engagementService, registry }),
  };
}
