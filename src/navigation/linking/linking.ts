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
  /** The state that a path opens, given without its scheme. The result depends on the selected tab. */
  readonly getStateFromPath: (path: string, config: PatternTree) => NavigatorState | undefined;
  readonly getPathFromState: (state: NavigatorState, config: PatternTree) => string | undefined;
};

/** Translates between paths and the navigator's states. */
export const linking: Linking = {
  prefixes: [APP_SCHEME],
  config: patternTree,
  getStateFromPath: (path, config) =>
    prioritizeParsedStateCurrentTab(matchPath(normalizeLegacyPath(path), config)),
  getPathFromState,
};
