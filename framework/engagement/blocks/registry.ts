import type { Reader } from '@framework/guards/readers';
import type { ComponentType } from 'react';
import type { CommonBlockProps } from './defineBlock';

/** The component that renders a block type, and the function that parses its fields. */
export type BlockComponent = ComponentType<never> & { read: Reader<CommonBlockProps> };

/** Finds the component for a block type. Types without one are not rendered. */
export type BlockRegistry = {
  find: (name: unknown) => BlockComponent | undefined;
  getNames: () => string[];
};

/**
 * Filled by `registerBlocks` when the blocks load. They render one another, so importing them here would be circular.
 */
const blocks = new Map<string, () => BlockComponent>();

export function registerBlocks(components: Readonly<Record<string, () => BlockComponent>>): void {
  for (const [name, getComponent] of Object.entries(components)) blocks.set(name, getComponent);
}

const select = (isIncluded: (name: string) => boolean): BlockRegistry => ({
  find: (name) => (typeof name === 'string' && isIncluded(name) ? blocks.get(name)?.() : undefined),
  getNames: () => [...blocks.keys()].filter(isIncluded),
});

/** All block types of the feed. */
export const defaultBlockComponents = select(() => true);

/** Creates a registry for a block that allows only some child types. */
export const onlyBlocks = (...names: readonly string[]): BlockRegistry =>
  select((name) => names.includes(name));

export const allBlocksExcept = (...names: readonly string[]): BlockRegistry =>
  select((name) => !names.includes(name));

/** Creates a registry for a block that allows neither columns nor interactive blocks. */
export const staticBlocksExcept = (name: string): BlockRegistry =>
  allBlocksExcept(
    name,
    'FlexView',
    'InteractiveCountdown',
    'InteractivePoll',
    'InteractiveQuiz',
    'InteractiveLike',
    'InteractiveShare',
    'DashboardOrv',
  );
