import { useMember } from '@/customer/account/useMember';

/**
 * Returns a key for feeds. It changes at sign-in and sign-out, so that no shopper sees the posts or the input of
 * another.
 */
export const useReader = () => (useMember().status === 'guest' ? 'guest' : 'member');
