import { render } from '@testing-library/react-native';
import type { EngagementBlock } from '../records';
import {
  CardContext,
  type CardContextValue,
  EngagementContext,
  type EngagementContextValue,
} from '../render/contexts';
import { drawBlocks } from '../render/drawBlock';
import { defaultBlockComponents } from './registry';

type Around = { context?: EngagementContextValue; card?: CardContextValue };

/** Draws blocks as a post's renderer does, and notes what their presses ask for and report. */
export async function renderBlocks(
  private_blocks: readonly EngagementBlock[],
  { card = {}, context = {} }: Around = {},
) {
  const handleAction = jest.fn();
  const plausibleService = { trackClickEvent: jest.fn() };
  await render(
    <EngagementContext value={{ handleAction, contentType: 'feed', id: 'p1', name: 'Spring', ...context }}>
      <CardContext value={card}>
        {drawBlocks(defaultBlockComponents, private_blocks, () => ({ plausibleService }))}
      </CardContext>
    </EngagementContext>,
  );
  return { handleAction, trackClickEvent: plausibleService.trackClickEvent };
}
