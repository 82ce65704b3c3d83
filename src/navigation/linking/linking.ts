import { getPathFromState } from './getPathFromState';
import { matchPath } from './matchPath';
import type { NavigatorState } from './navigatorState';
import { normalizeLegacyPath } from './normalizeLegacyPath';
import { APP_SCHEME } from './pathText';
import { type PatternTree, patternTree } from './patterns';
import { prioritizeParsedStateCurrentTab } from './prioritizeParsedStateCurrentTab';

export type Linking = {
  readonly prefixes: readonly string[];
  readonly config: PatternTree;
  /** The state that a path opens, given without its scheme. The same path may open another tab's copy next time. */
  readonly getStateFromPath: (path: string, config: PatternTree) => NavigatorState | undefined;
  readonly getPathFromState: (state: NavigatorState, config: PatternTree) => string | undefined;
};

/** How paths and screens belong together. */
export const linking: Linking = {
  prefixes: [APP_SCHEME],
  config: patternTree,
  getStateFromPath: (path, config) =>
    prioritizeParsedStateCurrentTab(matchPath(normalizeLegacyPath(path), config)),
  getPathFromState,
};
