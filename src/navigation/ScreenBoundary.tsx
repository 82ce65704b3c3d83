import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useIsFocused } from '@react-navigation/native';
import { Component, type PropsWithChildren } from 'react';
import { logSentryError } from '@/core/logging/crashReports';
import { ScreenVisibleContext } from '@/core/query/resume';
import { i18n, keys } from '@/i18n/i18n';
import { ScreenFault } from './ScreenFault';

/**
 * Catches an error in a screen and shows a notice with "Retry" in its place, while the rest of the app keeps working.
 */
export class ScreenBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    logSentryError(error, 'screen');
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    const retry = () => this.setState({ hasFailed: false });
    return <ScreenFault message={i18n.string(keys.errors.unknown)} onRetry={retry} />;
  }
}

const ScreenState = ({ children }: PropsWithChildren) => (
  <InViewContext value={useIsFocused()}>{children}</InViewContext>
);

type Layout = PropsWithChildren<{ navigation: { isFocused: () => boolean } }>;

/** For a navigator's `screenLayout`: wraps each screen in a boundary, and provides its visibility. */
export const inScreenBoundary = ({ children, navigation }: Layout) => (
  <ScreenVisibleContext value={navigation.isFocused}>
    <ScreenBoundary>
      <ScreenState>{children}</ScreenState>
    </ScreenBoundary>
  </ScreenVisibleContext>
);
