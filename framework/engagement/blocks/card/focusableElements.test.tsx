import { readdirSync } from 'node:fs';
import { userPreferencesService } from '@framework/engagement/blocks/dashboard/itemStatuses';
import { RenderSampleContext } from '@framework/engagement/blocks/previews/BlockPage';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { renderBlock } from '@framework/engagement/render/renderBlock';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

jest.spyOn(userPreferencesService, 'getUserPreferences').mockResolvedValue(new Map());

const folder = `${__dirname}/..`;
const pages = readdirSync(folder, { encoding: 'utf8', recursive: true }).filter((file) =>
  /\/\w+\.preview\.tsx$/.test(file),
);

test.each(pages)(
  'in a pressable card, screen readers can focus only pressable elements: %s',
  async (file) => {
    const { default: Page } = jest.requireActual<{ default: ComponentType }>(`${folder}/${file}`);
    render(
      <EngagementContext value={{ handleAction: jest.fn() }}>
        <RenderSampleContext
          value={(block) =>
            renderBlock(defaultBlockComponents, {
              private_type: 'Card',
              private_blocks: [block],
              story: { private_blocks: [] },
            })
          }
        >
          <Page />
        </RenderSampleContext>
      </EngagementContext>,
    );
    await act(async () => {});
    const focusableElements = screen.root.findAll(
      ({ props, type }) =>
        typeof type === 'string' && (props.accessible || props.role === 'button') && !props.onClick,
    );
    expect(
      focusableElements.map(({ props }) => String(props.accessibilityLabel ?? props.testID ?? props.role)),
    ).toEqual([]);
  },
);
