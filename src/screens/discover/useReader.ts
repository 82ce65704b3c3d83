import { useMember } from '@/customer/account/useMember';

/** Another one when somebody comes or goes: what has it as its key shows nobody what was chosen for somebody else, or told by them. */
export const useReader = () => (useMember().status === 'guest' ? 'guest' : 'member');
