import type { CommonProps } from '../components/commonProps';
import { TriggerArea, useDoubleTapGuard } from '../components/TriggerArea';
import { bindComponent } from '../dql/binding/bindComponent';
import { useTaggedValue } from '../dql/binding/context';
import { type Form, useForm } from './form';

/** The props of a trigger that changes a field of the surrounding form. */
type FieldProps = CommonProps & {
  /** The name of the field. */
  name?: string;
};

function FieldTrigger({
  change,
  name,
  ...area
}: FieldProps & { change: (form: Form, name: string) => void }) {
  const form = useForm();
  return <TriggerArea {...area} onPress={() => form && name && change(form, name)} />;
}

const BaseResetFormValueTrigger = (props: FieldProps) => (
  <FieldTrigger {...props} change={(form, name) => form.reset(name)} />
);

const BaseSetFormTouchedTrigger = (props: FieldProps) => (
  <FieldTrigger {...props} change={(form, name) => form.setTouched(name, true)} />
);

const BaseSetFormUntouchedTrigger = (props: FieldProps) => (
  <FieldTrigger {...props} change={(form, name) => form.setTouched(name, false)} />
);

const BaseSetFormValueTrigger = ({ value, ...props }: FieldProps & { value?: string }) => (
  <FieldTrigger {...props} change={(form, name) => form.setValue(name, value)} />
);

/** Submits the form if all of its fields are valid. */
function BaseSubmitFormTrigger(area: CommonProps) {
  const form = useForm();
  const isValid = useTaggedValue('Form', 'isValid') === true;
  const isNewPress = useDoubleTapGuard();
  const submit = () => {
    if (isValid && isNewPress()) form?.submit();
  };
  return <TriggerArea {...area} onPress={submit} />;
}

export const ResetFormValueTrigger = bindComponent(BaseResetFormValueTrigger, { name: 'text' });
export const SetFormTouchedTrigger = bindComponent(BaseSetFormTouchedTrigger, { name: 'text' });
export const SetFormUntouchedTrigger = bindComponent(BaseSetFormUntouchedTrigger, { name: 'text' });
export const SetFormValueTrigger = bindComponent(BaseSetFormValueTrigger, { name: 'text', value: 'text' });
export const SubmitFormTrigger = bindComponent(BaseSubmitFormTrigger, {});
