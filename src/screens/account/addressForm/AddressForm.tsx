import { useInertUnless } from '@platform/controls/useInertUnless';
import { Fragment, type PropsWithChildren, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormPicker } from '@/components/forms/FormPicker';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormTextInput } from '@/components/forms/FormTextInput';
import { countriesArray } from '@/components/forms/pickLists';
import { type TrySubmit, useForm } from '@/components/forms/useForm';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { PressableText } from '@/components/ui/PressableText';
import { needsPostalCode } from '@/core/countries/postalCodes';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import {
  type AddressField,
  type AddressValues,
  createAddressSchema,
  getAddressChanges,
  getSavedAddressState,
  getStateOptions,
  needsState,
  toAddress,
  toFormValues,
} from './addressValues';

type Props = {
  /** The address to edit. Without it, the form creates a new one. */
  address?: CorlaAddress;
  /**
   * Called with a complete new address, or with only the changes of a saved one. If it rejects, the form stays open
   * with its input.
   */
  onSave: (address: CorlaAddress) => Promise<unknown>;
  onDone: () => void;
};

/** The fields of an address, in the order that is usual in the shopper's language. */
export function AddressForm({ address, onDone, onSave }: Props) {
  const [showsSecondLine, setShowsSecondLine] = useState(Boolean(address?.address2));

  const save = useAction('save-address', async (values: AddressValues, trySubmit: TrySubmit) => {
    const changes = address ? getAddressChanges(values, address) : toAddress(values);
    const isUnchanged = Object.keys(changes).length === 0;
    if (isUnchanged || (await trySubmit(onSave({ id: address?.id ?? '', ...changes })))) onDone();
  });
  const form = useForm<AddressField>({
    initialValues: toFormValues(address),
    followsInitialValues: Boolean(address),
    validatesOnSubmit: true,
    onSubmit: save.handleOnPress,
    schema: createAddressSchema(address),
  });
  // The device has autofilled the second line.
  if (form.values.address2 && !showsSecondLine) setShowsSecondLine(true);
  const titles = keys.inputTitles;
  const states = getStateOptions(form.values.countryCode, address);

  const changeCountry = (name: AddressField, country: string) => {
    if (country === form.values.countryCode) return;
    form.setValue(name, country);
    form.setValue('stateCode', getSavedAddressState(country, address));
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
      // Focused if the shopper has just added the field.
      <FormTextInput {...text('address2', titles.apt)} autoFocus={!form.values.address2} />
    ) : (
      <View>
        <AutofillOnly>
          {/* Without a ref, the keyboard's "next" button skips the field. */}
          <FormTextInput {...text('address2', titles.apt)} ref={undefined} />
        </AutofillOnly>
        <PressableText
          accessibilityRole="button"
          containerStyle={styles.more}
          onPress={() => setShowsSecondLine(true)}
          type="georgia-xs"
        >
          {i18n.string(titles.aptPlus)}
        </PressableText>
      </View>
    ),
    countryCode: (
      <FormPicker
        {...picker('countryCode', titles.country)}
        items={countriesArray}
        required
        setFormField={changeCountry}
      />
    ),
    stateCode: states.length > 0 && (
      <FormPicker
        {...picker('stateCode', titles.state)}
        items={states}
        required={needsState(form.values.countryCode, address)}
      />
    ),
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

/** Hides a field that the shopper hasn't added yet, but the phone can autofill. */
const AutofillOnly = ({ children }: PropsWithChildren) => (
  <View {...useInertUnless(false)} pointerEvents="none" style={styles.hidden}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { padding: 20 },
  field: { height: 44 },
  more: { marginBottom: 30 },
  short: { width: 160 },
  // Android doesn't autofill views that are fully transparent.
  hidden: { left: 0, opacity: 0.01, position: 'absolute', right: 0 },
});
