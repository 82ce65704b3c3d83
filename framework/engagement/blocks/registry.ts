import type { Reader } from '@framework/guards/readers';
import type { ComponentType } from 'react';
import { withDynamicData } from '../render/withDynamicData';
import type { GivenProps } from './defineBlock';

/**
 * The component that renders a kind of block. One of an app's own may lack `read`, and gets the fields as their editors
 * wrote them.
 */
export type BlockComponent = ComponentType<never> & { read?: Reader<GivenProps> };

type DefinedBlock = BlockComponent & Required<Pick<BlockComponent, 'read'>>;

/** Finds the component that renders a kind of block. A kind without one is not rendered. */
export type BlockRegistry = {
  find: (kind: unknown) => BlockComponent | undefined;
  getNames: () => string[];
};

/** Filled by `registerBlocks` when the blocks load: they render one another, so none can list them all. */
const blocks = new Map<string, () => DefinedBlock>();

export function registerBlocks(components: Readonly<Record<string, () => DefinedBlock>>): void {
  for (const [name, getComponent] of Object.entries(components)) blocks.set(name, getComponent);
}

const select = (isHeld: (name: string) => boolean): BlockRegistry => ({
  find: (kind) => (typeof kind === 'string' && isHeld(kind) ? blocks.get(kind)?.() : undefined),
  getNames: () => [...blocks.keys()].filter(isHeld),
});

/** Every kind that the feed knows. */
export const defaultBlockComponents = select(() => true);

/** For a block that renders only some kinds inside itself. */
export const onlyBlocks = (...names: readonly string[]): BlockRegistry =>
  select((name) => names.includes(name));

export const allBlocksBut = (...names: readonly string[]): BlockRegistry =>
  select((name) => !names.includes(name));

/** For a block that renders no columns, and nothing that is answered. */
export const stillBlocksBut = (name: string): BlockRegistry =>
  allBlocksBut(
    name,
    'FlexView',
    'InteractiveCountdown',
    'InteractivePoll',
    'InteractiveQuiz',
    'InteractiveLike',
    'InteractiveShare',
    'DashboardOrv',
  );

/** Adds an app's own components to a registry, where they replace those of the same name. */
export const withComponents = (
  registry: BlockRegistry,
  components: Readonly<Record<string, BlockComponent>> = {},
): BlockRegistry => {
  const own = new Map<string, BlockComponent>(
    Object.entries(components).map(([kind, block]) => [kind, withDynamicData(block)]),
  );
  return {
    find: (kind) => own.get(String(kind)) ?? registry.find(kind),
    getNames: () => [...new Set([...registry.getNames(), ...own.keys()])],
  };
};
