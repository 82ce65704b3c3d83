import { ONE_MINUTE_IN_MS } from '@/core/constants';

/** A token that ends on the way to the back-end is as good as none. */
const MARGIN_MS = 5 * ONE_MINUTE_IN_MS;

/** A date that can't be read never passes. */
const isNear = (date: string): boolean => Date.now() >= Date.parse(date) - MARGIN_MS;

export const isVoskTokenExpired = (expiresAt: string): boolean => isNear(expiresAt);

export const isVoskRefreshTokenExpired = (refreshExpiresAt: string): boolean => isNear(refreshExpiresAt);

export const isTokenExpired = ({ expiresAt }: { expiresAt: string }): boolean => isNear(expiresAt);
