import { Keyboard } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import type { Form } from './useForm';

type Props = { form: Pick<Form<string>, 'submit'>; loading: boolean; text: string };

/** The button that sends a form, at the bottom of its screen. */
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
