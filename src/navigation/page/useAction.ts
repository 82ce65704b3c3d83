import { useNavigation } from '@react-navigation/native';
import { isAxiosError } from 'axios';
import { useRef } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { Refusal } from '@/core/changes/Refusal';
import { SessionOver } from '@/core/session/session';
import { i18n, keys } from '@/i18n/i18n';
import { closesItsScreen } from '@/navigation/navigator/closers';
import { useCustomMutation } from '@/state/query/useCustomMutation';

/** Something done, with what a report has to say about it. */
type Deed = { name: string; about: Record<string, unknown> };

/**
 * Work that a press begins: one at a time, and its failure is told once, and reported by the name of what was done.
 * `then` follows only while the screen that began it is on show; `pop` closes no other screen, so it may always.
 *
 *     const save = useAction('save-details', () => saveDetails(details), pop);
 *     <CTAButton {...save} text="Save" />
 */
export function useAction<A extends readonly unknown[], T>(
  doing: string | Deed,
  work: (...given: A) => Promise<T>,
  then?: (result: T) => unknown,
) {
  const { isFocused } = useNavigation();
  // Two presses can come before anything is drawn anew.
  const isBusy = useRef(false);
  const { about, name } = typeof doing === 'string' ? { about: undefined, name: doing } : doing;
  const { isPending, mutate } = useCustomMutation<{ result: T }, () => Promise<T>>(
    [name],
    async (run) => ({ result: await run() }),
    {
      hideLog: true,
      meta: about,
      onError: tellFailure,
      onSettled: () => {
        isBusy.current = false;
      },
    },
  );

  const handleOnPress = (...given: A): void => {
    if (isBusy.current) return;
    isBusy.current = true;
    // The cache drops what is given here once the screen is gone.
    mutate(() => work(...given), {
      onSuccess: (done) => {
        if (done && then && (isFocused() || closesItsScreen(then))) then(done.result);
      },
    });
  };
  return { handleOnPress, loading: isPending };
}

/** In the service's own words, where it has some for the shopper. */
function explain(error: unknown): string {
  if (error instanceof Refusal) return error.reason;
  const hasAnswer = !isAxiosError(error) || error.response;
  return i18n.string(hasAnswer ? keys.errors.unknown : keys.errors.noAnswer);
}

/** Says that something was not done. */
export function tellFailure(error: unknown): void {
  // Whoever has signed out meanwhile would take it for the sign-out that failed.
  if (error instanceof SessionOver) return;
  showToast({ type: 'error', text2: explain(error) });
}
