import { useMember } from '@/customer/account/useMember';

/** A key for feeds. It changes at a sign-in or sign-out, so that no shopper sees the posts or the input of another. */
export const useReader = () => (useMember().status === 'guest' ? 'guest' : 'member');
