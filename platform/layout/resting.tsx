import type { PropsWithChildren } from 'react';
import { Freeze } from 'react-freeze';

type Props = PropsWithChildren<{ isResting: boolean }>;

/** A screen that draws nothing new while it rests. It takes all changes at once when it is on show again. */
export const Resting = ({ children, isResting }: Props) => <Freeze freeze={isResting}>{children}</Freeze>;

/** The navigator's options for a screen that may rest below others: in a browser it has none. */
export const getRestingOptions = (_mayRest: boolean) => ({});
