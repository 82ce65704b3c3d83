import type { PropsWithChildren } from 'react';

/** Notes the touches inside it for crash reports, under the label of the view that was touched. */
export function TouchBoundary({ children }: PropsWithChildren) {
  return children;
}

/** The properties that give a view its label. A page shows the label as an attribute of the element. */
export const touchLabel = (label?: string) => ({ 'sentry-label': label, dataSet: { sentryLabel: label } });
