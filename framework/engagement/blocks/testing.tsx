import { act, render } from '@testing-library/react-native';
import type { ContentRecord, EngagementBlock } from '../records';
import {
  CardContext,
  type CardContextValue,
  EngagementContext,
  type EngagementContextValue,
} from '../render/contexts';
import { renderBlockList } from '../render/renderBlock';
import { plausibleService } from '../service/PlausibleService';
import { defaultBlockComponents } from './registry';

type Options = {
  context?: EngagementContextValue;
  card?: CardContextValue;
  /** Overrides the fields of every block. */
  shared?: ContentRecord;
};

/** Renders blocks as those of a post, and records the actions and clicks of their presses. */
export async function renderBlocks(
  private_blocks: readonly EngagementBlock[],
  { card = {}, context = {}, shared }: Options = {},
) {
  const handleAction = jest.fn();
  const trackClickEvent = jest.spyOn(plausibleService, 'trackClickEvent').mockReset().mockImplementation();
  const post = { contentType: 'feed', id: 'p1', name: 'Spring' };
  render(
    <EngagementContext value={{ post, handleAction, ...context }}>
      <CardContext value={card}>
        {renderBlockList(defaultBlockComponents, private_blocks, () => ({ reportsClicks: true, ...shared }))}
      </CardContext>
    </EngagementContext>,
  );
  // Some blocks read from storage before they render anything.
  await act(async () => {});
  return { handleAction, trackClickEvent };
}
