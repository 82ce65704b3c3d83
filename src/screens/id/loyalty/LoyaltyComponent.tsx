/** What membership offers today. */
export function LoyaltyComponent() {
  return null;
}
