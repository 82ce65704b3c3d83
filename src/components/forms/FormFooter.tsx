import { Keyboard } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import type { Form } from './useForm';

type Props = { form: Pick<Form<string>, 'submit'>; loading: boolean; text: string };

/** The submit button at the bottom of a form's screen. */
export const FormFooter = ({ form, loading, text }: Props) => (
  <ScreenFooter>
    <CTAButton
      handleOnPress={() => {
        Keyboard.dismiss();
        return form.submit();
      }}
      loading={loading}
      text={text}
    />
  </ScreenFooter>
);
