/** The member's achievements. */
export function AchievementsComponent() {
  return null;
}
