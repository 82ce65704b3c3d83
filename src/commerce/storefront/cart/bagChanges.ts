/**
 * Counts the changes of the bag: those of this tab, those of other tabs, and those that may have been made without an
 * answer. What was read before the last of them is outdated.
 */

let changes = 0;

export const countChanges = (): number => changes;

export function noteChange(): void {
  changes += 1;
}
