import { getAppStore } from './appStore';

/** For when the back-end refuses the customer for good. */
export async function signOut(): Promise<void> {
  const store = getAppStore();
  if (!store) return;
  // Signing out forgets the tokens, so it builds on this folder.
  const { logout } = await import('@/state/session/signOut/logout');
  await logout(store.dispatch);
}
