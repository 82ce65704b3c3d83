export { whenSignedOut } from '@/core/session/signOut';
