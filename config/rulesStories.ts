import type { RulesStories } from '@framework/env/config';
import type { GetSetting } from './settings';

type SettingInfix = '' | '_JP' | '_FRIENDS_AND_FAMILY' | '_FRIENDS_OF_THE_BRAND';

/** Returns the stories with the rules of each tier's membership. The black tier has none. */
export function createRulesStories(get: GetSetting): RulesStories {
  const perTier = (infix: SettingInfix) => ({
    tier__linen: get(`RULES_STORY${infix}_LINEN`),
    tier__indigo: get(`RULES_STORY${infix}_INDIGO`),
    tier__ember: get(`RULES_STORY${infix}_EMBER`),
  });
  const employees = { tier__employee: get('RULES_STORY_EMPLOYEE') };
  const defaultStories = { ...perTier(''), ...employees };
  return {
    CA: defaultStories,
    EU: defaultStories,
    GB: defaultStories,
    JP: { ...perTier('_JP'), ...employees },
    US: defaultStories,
    special_program__friends_and_family: perTier('_FRIENDS_AND_FAMILY'),
    special_program__friends_of_the_brand: perTier('_FRIENDS_OF_THE_BRAND'),
  };
}
