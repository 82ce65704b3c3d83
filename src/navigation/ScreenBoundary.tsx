import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useIsFocused } from '@react-navigation/native';
import { Component, type PropsWithChildren } from 'react';
import { logSentryError } from '@/core/logging/crashReports';
import { ScreenVisibleContext } from '@/core/query/resume';
import { i18n, keys } from '@/i18n/i18n';
import { ScreenError } from './ScreenError';

/**
 * Catches errors in a screen, and replaces the screen with an error message and "Retry". The rest of the app keeps
 * working.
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
    return <ScreenError message={i18n.string(keys.errors.unknown)} onRetry={retry} />;
  }
}

const FocusProvider = ({ children }: PropsWithChildren) => (
  <InViewContext value={useIsFocused()}>{children}</InViewContext>
);

type Layout = PropsWithChildren<{ navigation: { isFocused: () => boolean } }>;

/** For a navigator's `screenLayout`: wraps each screen in a boundary, and provides its visibility. */
export const inScreenBoundary = ({ children, navigation }: Layout) => (
  <ScreenVisibleContext value={navigation.isFocused}>
    <ScreenBoundary>
      <FocusProvider>{children}</FocusProvider>
    </ScreenBoundary>
  </ScreenVisibleContext>
);
