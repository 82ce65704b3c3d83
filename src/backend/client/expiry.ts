import { ONE_MINUTE_IN_MS } from '@/core/constants';

/** Tokens count as expired a little early, since a request takes its time. */
const MARGIN_MS = 5 * ONE_MINUTE_IN_MS;

/** An unreadable date never expires. */
const isNear = (date: string): boolean => Date.now() >= Date.parse(date) - MARGIN_MS;

export const isVoskTokenExpired = (expiresAt: string): boolean => isNear(expiresAt);

export const isVoskRefreshTokenExpired = (refreshExpiresAt: string): boolean => isNear(refreshExpiresAt);

export const isTokenExpired = ({ expiresAt }: { expiresAt: string }): boolean => isNear(expiresAt);
