import { achievements } from '@services/seed/data/loyalty.data';
import { achievementRows } from '../data/achievements.data';
import { dateFromToday } from '../days';
import type { RequestContext } from '../scope';

export type Achievement = (typeof achievements)[number];

/** Counts the member's actions that lead to achievements. */
const countsOf = ({ member }: RequestContext) => ({
  birthdays: member.birthdate ? 1 : 0,
  entries: member.entries.length,
  moments: member.moments.size,
  orders: member.orders.length,
  quizzes: member.quizTakenAt ? 1 : 0,
  visits: member.moments.size + member.orders.filter(({ store }) => store).length,
});

function progressOf(scope: RequestContext, { handle }: Achievement) {
  const { counts, required } = achievementRows[handle];
  return { currentProgress: Math.min(countsOf(scope)[counts], required), requiredProgress: required };
}

export function isAchieved(scope: RequestContext, achievement: Achievement): boolean {
  const { currentProgress, requiredProgress } = progressOf(scope, achievement);
  return currentProgress === requiredProgress;
}

export const achievedAt = ({ member }: RequestContext, achievement: Achievement) =>
  dateFromToday(-Math.round(member.enrolledDaysAgo / (achievements.indexOf(achievement) + 2)), 16);

/**
 * An achievement in the back-end's schema. Its handle is its id, because the shop's records refer to it by the handle.
 */
export function achievementNode(scope: RequestContext, achievement: Achievement) {
  const { about, handle, name } = achievement;
  const { link, points } = achievementRows[handle];
  return {
    id: handle,
    achievedAt: isAchieved(scope, achievement) ? achievedAt(scope, achievement) : null,
    achievementProgress: progressOf(scope, achievement),
    appLink: link,
    createdAt: dateFromToday(-700),
    description: about[0],
    handle,
    name: name[0],
    points,
  };
}
