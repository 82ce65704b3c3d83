import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { type ChoiceList, type QuizChoices, toAnswers, toggle, toQuizChoices } from './answers';
import { saveAnswers } from './saveAnswers';

/** The props of each step. */
export type QuizStepProps = {
  /** Whether the step is part of the settings screen instead of the onboarding modal. */
  isScreen?: boolean;
  quiz: ReturnType<typeof useStyleQuiz>;
};

/** Manages and saves the selections in the style quiz, which start with the member's stored answers. */
export function useStyleQuiz(onCompleted: () => void) {
  const { data: membership } = useVoskCustomerQuery();
  const [editedChoices, setEditedChoices] = useState<QuizChoices>();
  // Follows the member's record until the first answer, since the record may load late.
  const choices = editedChoices ?? toQuizChoices(getStyleQuizAnswersFromVoskCustomer(membership));

  // Failures are shown in the quiz, whose modal window may cover toasts.
  const { error, isError, isPending, mutate } = useCustomMutation(
    ['style-quiz'],
    () => saveAnswers(choices, membership),
    { onSuccess: onCompleted },
  );

  const change = (answer: Partial<QuizChoices>) => setEditedChoices({ ...choices, ...answer });
  return {
    change,
    choices,
    /** Whether the last attempt to save the answers failed. */
    hasFailed: isError,
    error,
    save: {
      handleOnPress: () => {
        // Keeps the current selections while saving, even if the member's record changes. A failed attempt may still
        // have reached the back-end.
        change({ possiblySavedAnswers: [...choices.possiblySavedAnswers, toAnswers(choices)] });
        mutate();
      },
      loading: isPending,
    },
    toggle: (list: ChoiceList, entry: string) => change({ [list]: toggle(choices[list], entry) }),
  };
}
