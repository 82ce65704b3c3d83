import { actionTypeGenerator } from '@/core/store/actionTypes';

export const authActions = { setStatus: actionTypeGenerator('AUTH').value('SET_STATUS') };
