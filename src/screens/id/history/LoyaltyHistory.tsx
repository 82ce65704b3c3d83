/** The member's points, activity by activity. */
export function LoyaltyHistory() {
  return null;
}
