/** The sign-out that is under way, which whoever asks for another one joins. */
let signOut: Promise<void> | undefined;

export function joinSignOut(start: () => Promise<void>): Promise<void> {
  signOut ??= start().finally(() => {
    signOut = undefined;
  });
  return signOut;
}

/** To be awaited before somebody signs in: what the last customer leaves is still being cleared away. */
export const whenSignedOut = async (): Promise<void> => signOut;
