import { Keyboard } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import type { Form } from './useForm';

type Props = { form: Pick<Form<string>, 'isSubmitting' | 'submit'>; text: string };

/** The button that sends a form, at the bottom of its screen. */
export const FormFooter = ({ form, text }: Props) => (
  <ScreenFooter>
    <CTAButton
      disabled={form.isSubmitting}
      handleOnPress={() => {
        Keyboard.dismiss();
        return form.submit();
      }}
      loading={form.isSubmitting}
      text={text}
    />
  </ScreenFooter>
);
