import type { PropsWithChildren } from 'react';

type Props = PropsWithChildren<{ isResting: boolean }>;

/** Draws the screen as it is, since Android's navigator lets it rest. */
export const Resting = ({ children }: Props) => children;

export const getRestingOptions = (mayRest: boolean) => ({ freezeOnBlur: mayRest });
