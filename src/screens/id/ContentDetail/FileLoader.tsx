import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/ui/Loading';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { ScreenError } from '@/navigation/ScreenError';
import { createStyles, useStyles } from '@/theme/styles';

/** After this time the member can retry. The first attempt may still succeed. */
const TIMEOUT_MS = 30 * ONE_SECOND_IN_MS;

type Handlers = { onError: (error?: Error) => void; onLoad: () => void };

/** Covers a file's view until the file has loaded, and offers a retry after a failure. */
export function FileLoader({ children }: { children: (handlers: Handlers) => ReactNode }) {
  const { styles } = useStyles(stylesFactory);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [attempts, setAttempts] = useState(1);
  const isLoading = state === 'loading';
  const onError = (error?: Error) => {
    if (error) logError(error);
    setState('failed');
  };

  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setState('failed'), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isLoading]);

  const retry = () => {
    setState('loading');
    setAttempts(attempts + 1);
  };
  return (
    <View style={styles.page}>
      <Fragment key={attempts}>{children({ onError, onLoad: () => setState('loaded') })}</Fragment>
      {state !== 'loaded' && (
        <View style={styles.overlay}>
          {isLoading ? (
            <Loading />
          ) : (
            <ScreenError message={i18n.string(keys.id.content.unavailable)} onRetry={retry} />
          )}
        </View>
      )}
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  page: { flex: 1 },
  overlay: {
    ...StyleSheet.absoluteFill,
    backgroundColor: systemBackgroundPrimary,
    justifyContent: 'center',
  },
}));
