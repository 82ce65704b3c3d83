import { changeSession, getSession, SessionOver } from '@/core/session/session';

export const countSignOut = changeSession;

/** Gives the question whether the customer of this moment is still there. */
export function watchCustomer(): () => boolean {
  const session = getSession();
  return () => !session.isOver;
}

/**
 * For what takes a while on behalf of a customer: gives the check that fails once they have signed out, before anything
 * of theirs is written.
 */
export function watchSignOut(): () => void {
  const isHere = watchCustomer();
  return () => {
    if (!isHere()) throw new SessionOver();
  };
}
