import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { refetchFailedQueries } from '@/core/query/resume';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from './useAction';

/** A short error message with "Retry", for a part of a screen that could not be loaded. */
export function TryAgain({ onPress }: { onPress: () => Promise<unknown> }) {
  const retry = useAction('try-again', () => {
    void refetchFailedQueries();
    return onPress();
  });
  return (
    <>
      <Text style={{ marginBottom: 8 }} textAlign="center" type="proxima-regular-xs">
        {i18n.string(keys.errors.networkError)}
      </Text>
      <CTAButton {...retry} text={i18n.string(keys.errors.retry)} />
    </>
  );
}
