import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { explainFailure } from '@/core/changes/explainFailure';
import { SessionOver } from '@/core/session/session';
import { closesItsScreen } from '@/navigation/navigator/closers';
import { useCustomMutation } from '@/state/query/useCustomMutation';

/** The name of an action, and the data for its report. */
type Action = { name: string; about: Record<string, unknown> };

/**
 * Runs the work of a press, one call at a time. A failure is shown once, and reported under the action's name. `then`
 * runs only if its screen is still visible; `pop` runs in any case, since it closes only its own screen.
 *
 *     const save = useAction('save-details', () => saveDetails(details), pop);
 *     <CTAButton {...save} text="Save" />
 */
export function useAction<A extends readonly unknown[], T>(
  doing: string | Action,
  work: (...given: A) => Promise<T>,
  then?: (result: T) => unknown,
) {
  const { isFocused } = useNavigation();
  // A ref, since a second press can come before the next render.
  const isBusy = useRef(false);
  const { about, name } = typeof doing === 'string' ? { about: undefined, name: doing } : doing;
  const { isPending, mutate } = useCustomMutation<{ result: T }, () => Promise<T>>(
    [name],
    async (run) => ({ result: await run() }),
    {
      hideLog: true,
      meta: about,
      onError: showFailure,
      onSettled: () => {
        isBusy.current = false;
      },
    },
  );

  const handleOnPress = (...given: A): void => {
    if (isBusy.current) return;
    isBusy.current = true;
    // `onSuccess` is passed here and not above, because it is then dropped when the screen closes.
    mutate(() => work(...given), {
      onSuccess: (done) => {
        if (done && then && (isFocused() || closesItsScreen(then))) then(done.result);
      },
    });
  };
  return { handleOnPress, loading: isPending };
}

/** Shows a failed action to the shopper. */
function showFailure(error: unknown): void {
  // The shopper has signed out meanwhile, and would take this for a failure of the sign-out.
  if (error instanceof SessionOver) return;
  showToast({ type: 'error', text2: explainFailure(error) });
}
