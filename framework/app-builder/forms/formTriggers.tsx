import { isObject } from '@framework/guards/isObject';
import type { CommonProps } from '../components/commonProps';
import { TriggerArea, useDoubleTapGuard } from '../components/TriggerArea';
import { bindComponent } from '../dql/binding/bindComponent';
import type { ActionCreator } from '../store/actions';
import { useActionCreator, useStore } from '../store/hooks';
import { FormReset, FormSetValue, FormSubmit, FormTouch, FormUntouch } from './formActions';

/** The props of a trigger that changes a field of the surrounding form. */
type FieldProps = CommonProps & {
  /** The name of the field. */
  name?: string;
};

function FieldTrigger({ creator, name, ...area }: FieldProps & { creator: ActionCreator<[name: string]> }) {
  const change = useActionCreator(creator);
  return <TriggerArea {...area} onPress={() => name && change(name)} />;
}

const BaseResetFormValueTrigger = (props: FieldProps) => <FieldTrigger {...props} creator={FormReset} />;
const BaseSetFormTouchedTrigger = (props: FieldProps) => <FieldTrigger {...props} creator={FormTouch} />;
const BaseSetFormUntouchedTrigger = (props: FieldProps) => <FieldTrigger {...props} creator={FormUntouch} />;

const fieldBindings = { name: 'text' } as const;

export const ResetFormValueTrigger = bindComponent(BaseResetFormValueTrigger, fieldBindings);
export const SetFormTouchedTrigger = bindComponent(BaseSetFormTouchedTrigger, fieldBindings);
export const SetFormUntouchedTrigger = bindComponent(BaseSetFormUntouchedTrigger, fieldBindings);

function BaseSetFormValueTrigger({ name, value, ...area }: FieldProps & { value?: string }) {
  const setValue = useActionCreator(FormSetValue);
  return <TriggerArea {...area} onPress={() => name && setValue(name, value)} />;
}

export const SetFormValueTrigger = bindComponent(BaseSetFormValueTrigger, { name: 'text', value: 'text' });

/** Submits the form if all of its fields are valid. */
function BaseSubmitFormTrigger(area: CommonProps) {
  const store = useStore(FormSubmit);
  const isNewPress = useDoubleTapGuard();
  const submit = () => {
    const { state } = store;
    if (isObject(state) && state.isValid === true && isNewPress()) store.dispatch(FormSubmit.create());
  };
  return <TriggerArea {...area} onPress={submit} />;
}

export const SubmitFormTrigger = bindComponent(BaseSubmitFormTrigger, {});
