import { content } from '@framework/env/env';
import { REGION } from '@/core/enums/regions';
import { findRulesStoryId } from './rulesStory';

const stories = {
  ...content.rulesStories,
  JP: { tier__ember: 'ember in Japan', tier__employee: 'team' },
  US: { tier__ember: 'ember', tier__employee: 'team' },
  special_program__friends_and_family: { tier__ember: 'friend with ember' },
};

const ember = { id: '1', handle: 'tier__ember' };
const friend = 'special_program__friends_and_family';

test.each([
  ['a tier', { currentTier: ember }, 'ember', 'ember in Japan'],
  [
    'reached tiers, but no tier record',
    { customerTiers: ['tier__linen', 'tier__ember'] },
    'ember',
    'ember in Japan',
  ],
  [
    'several programs, the newest with rules',
    { currentTier: ember, customerSpecialPrograms: ['other', friend] },
    'friend with ember',
    'friend with ember',
  ],
  [
    'several programs, the newest without rules',
    { currentTier: ember, customerSpecialPrograms: [friend, 'other'] },
    'ember',
    'ember in Japan',
  ],
  [
    'a tier without rules in their program',
    { customerTiers: ['tier__employee'], customerSpecialPrograms: [friend] },
    'team',
    'team',
  ],
  ['a tier without rules', { customerTiers: ['tier__black'] }, undefined, undefined],
  ['no known tier', {}, undefined, undefined],
])('finds the rules, if there are any, for a member with %s', (_name, member, worldwide, japan) => {
  const tierInfo = {
    currentTier: undefined,
    customerSpecialPrograms: undefined,
    customerTiers: undefined,
    ...member,
  };
  expect([
    findRulesStoryId(stories, tierInfo, REGION.WW),
    findRulesStoryId(stories, tierInfo, REGION.JP),
  ]).toEqual([worldwide, japan]);
});
