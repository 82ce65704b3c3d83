/** How often somebody has signed out: what takes a while can tell that its customer has gone meanwhile. */
let count = 0;

export const countSignOut = (): void => {
  count += 1;
};

export const getSignOutCount = (): number => count;
