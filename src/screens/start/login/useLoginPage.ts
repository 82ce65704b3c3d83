import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import { startLogin } from './startLogin';

/** The URL of the login page. Each sign-in has its own, so it isn't cached. */
const loginPageQuery = defineQuery((email?: string) => ({
  key: ['identity', 'login-page'],
  fetch: () => startLogin(email),
  access: 'everybody',
  gcTime: 0,
  hideLog: true,
  staleTime: Number.POSITIVE_INFINITY,
}));

/** Starts a sign-in for the login page, and retries until that succeeds. */
export function useLoginPage(email?: string): { url?: string; hasFailed: boolean } {
  const { data, isError } = useDefinedQuery(loginPageQuery(email));
  return { url: data ?? undefined, hasFailed: isError };
}
