import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { accountSelector } from '@/state/selectors/account';
import { type ChoiceList, type QuizChoices, toChoices, toggle } from './answers';
import { saveAnswers } from './saveAnswers';

export type StyleQuiz = ReturnType<typeof useStyleQuiz>;

/** What the shopper answers, starting from what they have told before. */
export function useStyleQuiz(onCompleted: () => void) {
  const dispatch = useDispatch();
  const account = useSelector(accountSelector);
  const { data: customer } = useVoskCustomerQuery();
  const [changed, setChanged] = useState<QuizChoices>();
  const [status, setStatus] = useState<'failed' | 'saving'>();
  // Until the first answer the quiz follows the record, which may come late.
  const choices = changed ?? toChoices(getStyleQuizAnswersFromVoskCustomer(customer));

  const change = (answer: Partial<QuizChoices>) => setChanged({ ...choices, ...answer });
  return {
    change,
    choices,
    hasFailed: status === 'failed',
    isSaving: status === 'saving',
    toggle: (list: ChoiceList) => (entry: string) => change({ [list]: toggle(choices[list], entry) }),
    async save() {
      // What is being saved stays on the screen, whatever becomes of the record meanwhile.
      setChanged(choices);
      setStatus('saving');
      const isSaved = await saveAnswers(dispatch, choices, { account, customer });
      setStatus(isSaved ? undefined : 'failed');
      if (isSaved) onCompleted();
    },
  };
}
