import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Accepts } from '@/components/forms/createForm';
import { FormPicker } from '@/components/forms/FormPicker/FormPicker';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormTextInput } from '@/components/forms/FormTextInput/FormTextInput';
import { countriesArray, stateArray } from '@/components/forms/pickLists';
import { useForm } from '@/components/forms/useForm';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { PressableText } from '@/components/ui/PressableText/PressableText';
import { needsPostalCode } from '@/core/countries/postalCodes';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import {
  type AddressField,
  type AddressValues,
  createAddressSchema,
  getStates,
  isChanged,
  toAddress,
  toValues,
} from './addressValues';

type Props = {
  /** The address to change. Without it, the form is for a new one. */
  address?: CorlaAddress;
  /** Rejects if the address was not saved: the form then stays open as it was filled in. */
  onSave: (address: CorlaAddress) => Promise<unknown>;
  onDone: () => void;
};

/** The fields of an address, in the order in which the shopper's language has them. */
export function AddressForm({ address, onDone, onSave }: Props) {
  const [showsSecondLine, setShowsSecondLine] = useState(Boolean(address?.address2));

  const save = useAction('save-address', async (values: AddressValues, accepts: Accepts) => {
    const changed = toAddress(values, address);
    const isUnchanged = address && !isChanged(changed, address);
    if (isUnchanged || (await accepts(onSave(changed)))) onDone();
  });
  const form = useForm<AddressField>({
    initialValues: toValues(address),
    isLenient: true,
    onSubmit: save.handleOnPress,
    schema: createAddressSchema(address),
  });
  const titles = keys.inputTitles;
  const states = getStates(form.values.countryCode, address);

  const chooseCountry = (name: AddressField, country: string) => {
    if (country === form.values.countryCode) return;
    form.setValue(name, country);
    const choices = stateArray(country);
    if (choices.some(({ value }) => value === form.values.stateCode)) return;
    form.setValue('stateCode', (address && choices[0]?.value) ?? '');
  };

  const text = (name: AddressField, title: string) => ({
    ...form.text(name),
    textInputStyles: styles.field,
    title: i18n.string(title),
  });
  const picker = (name: AddressField, title: string) => ({
    ...form.picker(name),
    title: i18n.string(title),
    toggleContainerStyles: styles.field,
  });

  const fields: Record<AddressField, ReactNode> = {
    firstName: <FormTextInput {...text('firstName', titles.firstName)} required />,
    lastName: <FormTextInput {...text('lastName', titles.lastName)} required />,
    address1: <FormTextInput {...text('address1', titles.address1)} required />,
    address2: showsSecondLine ? (
      // The field takes the focus when the shopper has just asked for it.
      <FormTextInput {...text('address2', titles.apt)} autoFocus={!address?.address2} />
    ) : (
      <PressableText
        accessibilityRole="button"
        containerStyle={styles.more}
        onPress={() => setShowsSecondLine(true)}
        type="georgia-xs"
      >
        {i18n.string(titles.aptPlus)}
      </PressableText>
    ),
    countryCode: (
      <FormPicker
        {...picker('countryCode', titles.country)}
        items={countriesArray}
        required
        setFormField={chooseCountry}
      />
    ),
    stateCode: states.length > 0 && <FormPicker {...picker('stateCode', titles.state)} items={states} />,
    city: <FormTextInput {...text('city', titles.city)} required />,
    postalCode: (
      <FormTextInput
        {...text('postalCode', titles.zip)}
        required={needsPostalCode(form.values.countryCode)}
        textInputStyles={[styles.field, styles.short]}
      />
    ),
    phone: <FormTextInput {...text('phone', titles.phoneNumber)} required />,
  };

  return (
    <FormScrollView contentContainerStyle={styles.page} form={form}>
      {form.names.map((name) => (
        <Fragment key={name}>{fields[name]}</Fragment>
      ))}
      <CTAButton handleOnPress={form.submit} loading={save.loading} text={i18n.string(keys.actions.done)} />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  field: { height: 44 },
  more: { marginBottom: 30 },
  short: { width: 160 },
});
