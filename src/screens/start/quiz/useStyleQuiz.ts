import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useMember } from '@/customer/account/useMember';
import { getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { type ChoiceList, type QuizChoices, toAnswers, toChoices, toggle } from './answers';
import { saveAnswers } from './saveAnswers';

export type StyleQuiz = ReturnType<typeof useStyleQuiz>;

/** Holds and saves the choices in the style quiz, which start with the member's stored answers. */
export function useStyleQuiz(onCompleted: () => void) {
  const dispatch = useDispatch();
  const member = useMember();
  const account = member.status === 'known' ? member.customer : undefined;
  const { data: customer } = useVoskCustomerQuery();
  const [changed, setChanged] = useState<QuizChoices>();
  // Until the first answer the quiz follows the record, which may come late.
  const choices = changed ?? toChoices(getStyleQuizAnswersFromVoskCustomer(customer));

  // A failure is told in the quiz: it may fill a window of its own, over every toast.
  const { error, isError, isPending, mutate } = useCustomMutation(
    ['style-quiz'],
    () => saveAnswers(dispatch, choices, { account, customer }),
    { onSuccess: onCompleted },
  );

  const change = (answer: Partial<QuizChoices>) => setChanged({ ...choices, ...answer });
  return {
    change,
    choices,
    /** Whether the last attempt to save the answers has failed, and why. */
    hasFailed: isError,
    error,
    save: {
      handleOnPress: () => {
        // The choices being saved stay on the screen, also if the member's record changes meanwhile. Even an attempt that
        // fails may have reached the back-end.
        change({ formers: [...choices.formers, toAnswers(choices)] });
        mutate();
      },
      loading: isPending,
    },
    toggle: (list: ChoiceList) => (entry: string) => change({ [list]: toggle(choices[list], entry) }),
  };
}
