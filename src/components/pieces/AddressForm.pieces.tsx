import { Fragment, type ReactNode, useState } from 'react';
import { FormPicker } from '@/components/forms/FormPicker/FormPicker';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormTextInput } from '@/components/forms/FormTextInput/FormTextInput';
import { countriesArray, stateArray } from '@/components/forms/pickLists';
import { regexSchemaPresets } from '@/components/forms/presets';
import { defineSchema, matches, required } from '@/components/forms/schema';
import { useForm } from '@/components/forms/useForm';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { showToast } from '@/components/ui/showToast/showToast';
import { Text } from '@/components/ui/Text/Text';
import { delay } from '@/core/utilities/timing';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { InDeviceLanguage } from './InDeviceLanguage';

/** A whole form, as the author of a screen writes it. */
export default () => (
  <InDeviceLanguage>
    <AddressForm />
  </InDeviceLanguage>
);

const newAddress = {
  firstName: '',
  lastName: '',
  address1: '',
  address2: '',
  countryCode: 'US',
  stateCode: '',
  city: '',
  postalCode: '',
  phone: '',
};

type Field = keyof typeof newAddress;

function createSchema() {
  const { address1, city, firstName, lastName, zip } = keys.inputTitles;
  const filled = (title: string) => required(`${i18n.string(title)} ${i18n.string(keys.errors.required)}`);
  return defineSchema<Field>({
    firstName: [filled(firstName)],
    lastName: [filled(lastName)],
    address1: [filled(address1)],
    city: [filled(city)],
    postalCode: [matches(/^[A-Za-z0-9 -]{3,10}$/, i18n.string(keys.errors.zipCode)), filled(zip)],
    phone: regexSchemaPresets().phone2,
  });
}

function AddressForm() {
  const { styles } = useStyles(stylesFactory);
  const [showsSecondLine, setShowsSecondLine] = useState(false);
  const form = useForm({
    initialValues: newAddress,
    isLenient: true,
    onSubmit: async ({ city }) => {
      await delay(1500);
      showToast({ text1: city });
    },
    schema: createSchema(),
  });
  const titles = keys.inputTitles;
  const states = stateArray(form.values.countryCode);

  const chooseCountry = (name: Field, country: string) => {
    form.setValue(name, country);
    if (!stateArray(country).some(({ value }) => value === form.values.stateCode))
      form.setValue('stateCode', '');
  };

  const text = (name: Field, title: string) => ({
    ...form.text(name),
    textInputStyles: styles.field,
    title: i18n.string(title),
  });
  const picker = (name: Field, title: string) => ({
    ...form.picker(name),
    title: i18n.string(title),
    toggleContainerStyles: styles.field,
  });

  const fields: Record<Field, ReactNode> = {
    firstName: <FormTextInput {...text('firstName', titles.firstName)} required />,
    lastName: <FormTextInput {...text('lastName', titles.lastName)} required />,
    address1: <FormTextInput {...text('address1', titles.address1)} required />,
    address2: showsSecondLine ? (
      <FormTextInput {...text('address2', titles.apt)} autoFocus />
    ) : (
      <Text
        accessibilityRole="button"
        onPress={() => setShowsSecondLine(true)}
        style={styles.more}
        type="georgia-xs"
      >
        {i18n.string(titles.aptPlus)}
      </Text>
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
        required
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
      <CTAButton
        handleOnPress={form.submit}
        loading={form.isSubmitting}
        text={i18n.string(keys.actions.done)}
      />
    </FormScrollView>
  );
}

const stylesFactory = createStyles({
  page: { padding: 20 },
  field: { height: 44 },
  more: { marginBottom: 30 },
  short: { width: 160 },
});
