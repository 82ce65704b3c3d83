import type { RulesStories } from '@framework/env/config';
import type { GetSetting } from './settings';

type Group = '' | '_JP' | '_FRIENDS_AND_FAMILY' | '_FRIENDS_OF_THE_BRAND';

/** Returns the stories with the rules of each tier's membership. The black tier has none. */
export function createRulesStories(get: GetSetting): RulesStories {
  const perTier = (group: Group) => ({
    tier__linen: get(`RULES_STORY${group}_LINEN`),
    tier__indigo: get(`RULES_STORY${group}_INDIGO`),
    tier__ember: get(`RULES_STORY${group}_EMBER`),
  });
  const employees = { tier__employee: get('RULES_STORY_EMPLOYEE') };
  const world = { ...perTier(''), ...employees };
  return {
    CA: world,
    EU: world,
    GB: world,
    JP: { ...perTier('_JP'), ...employees },
    US: world,
    special_program__friends_and_family: perTier('_FRIENDS_AND_FAMILY'),
    special_program__friends_of_the_brand: perTier('_FRIENDS_OF_THE_BRAND'),
  };
}
