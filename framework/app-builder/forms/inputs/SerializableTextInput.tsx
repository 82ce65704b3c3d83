import { useAnchorRef } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { evaluate } from '@framework/app-builder/dql/resolve/evaluate';
import { getPaths } from '@framework/app-builder/dql/resolve/getPaths';
import { isExpression } from '@framework/app-builder/dql/resolve/isToken';
import { anything } from '@framework/guards/readers';
import { resolveBorderRadius } from '@framework/guards/viewProps';
import { isOk } from '@framework/results/results';
import { useLayoutEffect, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { type Field, type Form, useFieldValue, useForm } from '../form';
import { useStableValue } from '../useStableValue';
import { useDraft } from './useDraft';

/**
 * Reads the validation rules of a field. Each rule is an expression that returns an error message, if there is one. The
 * first message counts, or the first rule that can't be evaluated. Empty entries are ignored.
 */
function readRules(value: unknown): Pick<Field, 'paths' | 'validate'> {
  const rules = Array.isArray(value) ? value.filter(isExpression) : [];
  return {
    paths: getPaths(rules.flat()),
    validate(context) {
      for (const rule of rules) {
        const result = evaluate(rule, context);
        const message = isOk(result) ? result.ok : result.failure;
        if (message) return outputToString(message);
      }
      return undefined;
    },
  };
}

type FieldProps = TextInputProps &
  Pick<CommonProps, 'dataSet'> & {
    /** How long typing must pause before the form gets the text. */
    debounceMilliseconds?: number;
    validationRules?: unknown;
  };
type Props = FieldProps & { name?: string };

function FormField({
  debounceMilliseconds,
  defaultValue = '',
  form,
  name,
  validationRules,
  ...input
}: FieldProps & { form: Form; name: string }) {
  const { register, unregister } = form;
  const value = outputToString(useFieldValue(name));
  const { flush, draft, setText } = useDraft((text) => form.setValue(name, text), debounceMilliseconds);

  // Registering a field again resets its value, which must not happen for an equal list of rules.
  const rules = useStableValue(validationRules);
  // The default value is read from the form, so the field must register before the first paint.
  useLayoutEffect(() => {
    register({ name, defaultValue, ...readRules(rules) });
    return () => unregister(name);
  }, [defaultValue, name, register, rules, unregister]);

  return (
    <TextInput
      {...input}
      onBlur={() => {
        flush();
        form.blur(name);
      }}
      onChangeText={setText}
      onFocus={() => form.focus(name)}
      value={draft ?? value}
    />
  );
}

/** A text field outside of a form, with its own state. */
function StandaloneField({ defaultValue = '', value = defaultValue, ...input }: FieldProps) {
  const [text, setText] = useState<string>();
  return <TextInput {...input} onChangeText={setText} value={text ?? value} />;
}

/** A text field of the surrounding form. Without a name, it belongs to no form. */
function BaseSerializableTextInput({ children: _, maxLength = 0, name, style, ...rest }: Props) {
  const form = useForm();
  const ref = useAnchorRef(rest.nativeID);
  const input = {
    placeholderTextColor: '#6D6F73',
    underlineColorAndroid: 'transparent',
    ...rest,
    // A maximum length from data is 0 until the data has loaded. On Android, -1 would prevent any input as well.
    maxLength: maxLength > 0 ? maxLength : undefined,
    ref,
    style: resolveBorderRadius(style),
  };
  if (!name || !form) return <StandaloneField {...input} />;
  return <FormField {...input} form={form} key={name} name={name} />;
}

export const SerializableTextInput = bindComponent(BaseSerializableTextInput, {
  debounceMilliseconds: 'number',
  maxLength: 'number',
  numberOfLines: 'number',
  name: 'text',
  defaultValue: 'text',
  placeholder: 'text',
  keyboardType: 'text',
  returnKeyType: 'text',
  validationRules: anything,
});
