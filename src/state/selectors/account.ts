import type { RootState } from '@/state/store';

export const accountSelector = ({ account }: RootState) => account.customer;

export const accountErrorSelector = ({ account }: RootState) => account.error;
