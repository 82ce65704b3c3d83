import { achievements } from '@services/seed/data/loyalty.data';
import type { RequestContext } from '../context';
import { dateFromToday } from '../days';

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

function progressOf(context: RequestContext, { counts, required }: Achievement) {
  return { currentProgress: Math.min(countsOf(context)[counts], required), requiredProgress: required };
}

export function isAchieved(context: RequestContext, achievement: Achievement): boolean {
  const { currentProgress, requiredProgress } = progressOf(context, achievement);
  return currentProgress === requiredProgress;
}

export const achievedAt = ({ member }: RequestContext, achievement: Achievement) =>
  dateFromToday(-Math.round(member.enrolledDaysAgo / (achievements.indexOf(achievement) + 2)), 16);

/**
 * An achievement in the back-end's schema. Its handle is its id, because the shop's records refer to it by the handle.
 */
export function achievementNode(context: RequestContext, achievement: Achievement) {
  const { about, handle, link, name, points } = achievement;
  return {
    id: handle,
    achievedAt: isAchieved(context, achievement) ? achievedAt(context, achievement) : null,
    achievementProgress: progressOf(context, achievement),
    appLink: link,
    createdAt: dateFromToday(-700),
    description: about[0],
    handle,
    name: name[0],
    points,
  };
}
