import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { explainFailure } from '@/core/changes/explainFailure';
import { SessionOverError } from '@/core/session/session';
import { closesItsScreen } from '@/navigation/navigator/closers';
import { useCustomMutation } from '@/state/query/useCustomMutation';

type Action = { name: string; reportData: Record<string, unknown> };

/**
 * Runs a press handler, one call at a time. Shows a failure as a toast, and reports it with the action's name and data.
 * After a success, calls `then` if the screen is still visible. `pop` always runs, since it closes only its own screen.
 *
 *     const save = useAction('save-details', () => saveDetails(details), pop);
 *     <CTAButton {...save} text="Save" />
 */
export function useAction<A extends readonly unknown[], T>(
  action: string | Action,
  work: (...args: A) => Promise<T>,
  then?: (result: T) => unknown,
) {
  const { isFocused } = useNavigation();
  // A ref, since a second press can come before the next render.
  const isBusy = useRef(false);
  const { name, reportData } = typeof action === 'string' ? { name: action, reportData: undefined } : action;
  const { isPending, mutate } = useCustomMutation([name], (run: () => Promise<T>) => run(), {
    hideLog: true,
    meta: reportData,
    onError: showFailure,
    onSettled: () => {
      isBusy.current = false;
    },
  });

  const handleOnPress = (...args: A): void => {
    if (isBusy.current) return;
    isBusy.current = true;
    // `onSuccess` is passed here and not above, because it is then dropped when the screen closes.
    mutate(() => work(...args), {
      onSuccess: (result) => {
        if (then && (isFocused() || closesItsScreen(then))) then(result);
      },
    });
  };
  return { handleOnPress, loading: isPending };
}

function showFailure(error: unknown): void {
  // Pending actions reject when the shopper signs out.
  if (error instanceof SessionOverError) return;
  showToast({ type: 'error', text2: explainFailure(error) });
}
