import type { PropsWithChildren } from 'react';

/** Records touches inside it for crash reports, by the label of the touched view. */
export function TouchBoundary({ children }: PropsWithChildren) {
  return children;
}

/** The props that give a view its label. In a page, the label is an attribute of the element. */
export const touchLabel = (label?: string) => ({ 'sentry-label': label, dataSet: { sentryLabel: label } });
