/** Every moment. */
export function MomentsComponent() {
  return null;
}
