/** Where tools that play shoppers look for it. */
export { whenSignedOut } from '@/core/session/signOut';
