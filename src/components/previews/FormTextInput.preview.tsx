import { FormPhoneInput } from '@/components/forms/FormPhoneInput';
import { FormTextInput } from '@/components/forms/FormTextInput';
import { useForm } from '@/components/forms/useForm';
import { PreviewPage, Sample } from './PreviewPage';

export default () => (
  <PreviewPage>
    <Boxes />
    <Lines />
  </PreviewPage>
);

const initialValues = {
  empty: '',
  filled: 'June Okafor',
  wrong: 'june@',
  japanese: '山田 花子',
  long: '',
  phone: '+12025550123',
};

function usePreviewForm() {
  return useForm({ initialValues, onSubmit: () => {} });
}

function Boxes() {
  const { text } = usePreviewForm();
  return (
    <>
      <Sample name="Boxes: empty, required">
        <FormTextInput {...text('empty')} placeholder="name@example.com" required title="Email" />
      </Sample>
      <Sample name="Filled">
        <FormTextInput {...text('filled')} title="Name on Card" />
      </Sample>
      <Sample name="With an error">
        <FormTextInput
          {...text('wrong')}
          disabledValidateOnTouch
          errorsMessage="Please enter a valid email address."
          required
          title="Email"
        />
      </Sample>
      <Sample name="Long texts">
        <FormTextInput
          {...text('long')}
          disabledValidateOnTouch
          errorsMessage="Phone number is required when SMS sign-up is enabled, so that we can write to you"
          placeholder="A placeholder that is longer than a narrow phone is wide"
          required
          title="Delivery instructions for the courier who comes to the back entrance"
        />
      </Sample>
      <Sample name="Japanese">
        <FormTextInput {...text('japanese')} title="お名前" />
      </Sample>
    </>
  );
}

function Lines() {
  const { text } = usePreviewForm();
  const underlineProps = {
    placeholderStyles: { textTransform: 'uppercase' },
    visualType: 'underline',
  } as const;
  return (
    <>
      <Sample name="Lines: empty, required">
        <FormTextInput {...text('empty')} {...underlineProps} placeholder="First Name" required />
      </Sample>
      <Sample name="Filled">
        <FormPhoneInput {...text('phone')} {...underlineProps} placeholder="Phone Number" />
      </Sample>
      <Sample name="Empty, with an error">
        <FormTextInput
          {...text('long')}
          {...underlineProps}
          disabledValidateOnTouch
          errorsMessage="is required"
          placeholder="Last Name"
          required
        />
      </Sample>
      <Sample name="With an error">
        <FormTextInput
          {...text('wrong')}
          {...underlineProps}
          disabledValidateOnTouch
          errorsMessage="Please enter a valid phone number"
          placeholder="Phone Number"
        />
      </Sample>
    </>
  );
}
