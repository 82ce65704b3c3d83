import { useAnchorRef } from '@framework/app-builder/components/anchors';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { getDataRoots } from '@framework/app-builder/dql/resolve/dataRoots';
import { evaluate } from '@framework/app-builder/dql/resolve/evaluate';
import { isExpression } from '@framework/app-builder/dql/resolve/isExpression';
import { useActionCreator } from '@framework/app-builder/store/hooks';
import { anything } from '@framework/guards/readers';
import { resolveBorderRadius } from '@framework/guards/viewProps';
import { isOk } from '@framework/results/results';
import { useLayoutEffect, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { FormBlur, FormFocus, FormRegister, FormSetValue, FormUnregister } from '../formActions';
import type { FieldRegistration } from '../formState';
import { useStableValue } from '../useStableValue';
import { colorPalatte } from './colorPalatte';
import { useDraft } from './useDraft';
import { useFieldValue } from './useFieldValue';

/**
 * Reads the validation rules of a field. Each rule is an expression that returns an error message, if there is one. The
 * first message counts, or the first rule that can't be evaluated. Empty entries are ignored.
 */
function readRules(value: unknown): Pick<FieldRegistration, 'subscriptionRoots' | 'validate'> {
  const rules = Array.isArray(value) ? value.filter(isExpression) : [];
  return {
    subscriptionRoots: getDataRoots(rules.flat()),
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
  name,
  validationRules,
  ...input
}: FieldProps & { name: string }) {
  const register = useActionCreator(FormRegister);
  const unregister = useActionCreator(FormUnregister);
  const focus = useActionCreator(FormFocus);
  const blur = useActionCreator(FormBlur);
  const setValue = useActionCreator(FormSetValue);
  const { flush, draft, setText } = useDraft((text) => setValue(name, text), debounceMilliseconds);
  const value = useFieldValue(name);
  const text = draft ?? (value === undefined ? undefined : outputToString(value));

  // Registering a field again resets its value, which must not happen for an equal list of rules.
  const rules = useStableValue(validationRules);
  // The default value is read from the form, so the field must register before the first paint.
  useLayoutEffect(() => {
    register({ name, defaultValue, ...readRules(rules) });
    return () => unregister(name);
  }, [defaultValue, name, register, rules, unregister]);

  if (text === undefined) return <StandaloneField {...input} defaultValue={defaultValue} />;
  return (
    <TextInput
      {...input}
      onBlur={() => {
        flush();
        blur(name);
      }}
      onChangeText={setText}
      onFocus={() => focus(name)}
      value={text}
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
  const ref = useAnchorRef(rest.nativeID);
  const input = {
    placeholderTextColor: colorPalatte.selectedValueColorSecondary,
    underlineColorAndroid: 'transparent',
    ...rest,
    // A maximum length from data is 0 until the data has loaded. On Android, -1 would prevent any input as well.
    maxLength: maxLength > 0 ? maxLength : undefined,
    ref,
    style: resolveBorderRadius(style),
  };
  return name ? <FormField {...input} key={name} name={name} /> : <StandaloneField {...input} />;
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
