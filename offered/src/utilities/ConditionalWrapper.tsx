import type { ReactNode } from 'react';

type Props = { condition: boolean; wrapper: (children: ReactNode) => ReactNode; children: ReactNode };

export const ConditionalWrapper = ({ condition, wrapper, children }: Props): ReactNode =>
  condition ? wrapper(children) : children;
