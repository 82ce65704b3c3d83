import { useMember } from '@/customer/account/useMember';

/**
 * Returns a React key for feeds. It changes at sign-in and sign-out, so that no shopper sees another's posts or input.
 */
export const useFeedKey = () => (useMember().status === 'guest' ? 'guest' : 'member');
