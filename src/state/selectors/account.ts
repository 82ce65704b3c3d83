import type { RootState } from '@/state/store';

export const accountSelector = ({ account }: RootState) => account.data.value;

export const getCustomerId = (state: RootState) => accountSelector(state)?.id;

export const accountErrorSelector = ({ account }: RootState) => account.data.error;
