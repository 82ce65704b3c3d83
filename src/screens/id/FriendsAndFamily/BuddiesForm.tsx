import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBuddiesSetMutation } from '@/backend/loyalty/queries/buddies';
import { FormPicker } from '@/components/forms/FormPicker';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormTextInput } from '@/components/forms/FormTextInput';
import { emailChecks, textInputProps } from '@/components/forms/presets';
import { useForm } from '@/components/forms/useForm';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ErrorMessage } from '@/components/ui/ErrorMessage';
import { RELATIONSHIP_TYPE } from '@/core/enums/loyalty';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { Buddy } from '@/records/loyalty/records.generated';

/** The names of the two form fields of a slot. */
type Slot = { email: `email${number}`; relationship: `relationshipType${number}` };
type Field = Slot[keyof Slot];

/** Creates the form fields for up to `maximum` people. People beyond that aren't in the form, and stay on the list. */
function createBuddySlots(buddies: readonly Buddy[], maximum: number) {
  const slots = Array.from(
    { length: maximum },
    (_, index): Slot => ({ email: `email${index + 1}`, relationship: `relationshipType${index + 1}` }),
  );
  const initialValues: Record<Field, string> = {};
  for (const [index, { email, relationship }] of slots.entries()) {
    initialValues[email] = buddies[index]?.email ?? '';
    initialValues[relationship] = buddies[index]?.relationshipType ?? RELATIONSHIP_TYPE.Friend;
  }
  return {
    initialValues,
    schema: Object.fromEntries(slots.map(({ email }) => [email, emailChecks()])),
    slots,
  };
}

/** Returns the people entered in the form, in order, without empty slots. */
const getEnteredBuddies = (slots: readonly Slot[], values: Record<Field, string>) =>
  slots.flatMap((slot) => {
    const email = values[slot.email];
    const relationshipType = Object.values(RELATIONSHIP_TYPE).find(
      (type) => type === values[slot.relationship],
    );
    return email ? [{ email, relationshipType }] : [];
  });

const relationships = Object.entries(RELATIONSHIP_TYPE).map(([label, value]) => ({ label, value }));
const { done, placeholderEmail } = keys.id_v2.loyalty.linkAccounts;

type Props = PropsWithChildren<{ buddies: readonly Buddy[]; maximum: number }>;

/** The people who share a discount: an e-mail address and a relationship for each slot. */
export function BuddiesForm({ buddies, children, maximum }: Props) {
  const { pop } = useNavigator();
  const { isError, mutateAsync: setBuddies } = useBuddiesSetMutation();
  // Failures are shown in the form.
  const save = useAction('save-buddies', (edit: Parameters<typeof setBuddies>[0]) =>
    setBuddies(edit).then(pop, logError),
  );
  // Created once, so that a refetch of the list doesn't discard the member's input.
  const [{ initialValues, schema, slots }] = useState(() => createBuddySlots(buddies, maximum));
  const form = useForm({
    initialValues,
    schema,
    onSubmit: (values) =>
      save.handleOnPress({
        before: getEnteredBuddies(slots, initialValues),
        after: getEnteredBuddies(slots, values),
      }),
  });
  return (
    <FormScrollView contentContainerStyle={styles.page} form={form}>
      {children}
      <View style={styles.slots}>
        {slots.map(({ email, relationship }) => (
          <View key={email}>
            <FormTextInput
              {...textInputProps.email}
              {...form.text(email)}
              containerStyles={styles.email}
              disabledValidateOnTouch
              errorMessageStyle={styles.error}
              placeholder={i18n.string(placeholderEmail)}
              title="Email"
              value={form.values[email] ?? ''}
            />
            <FormPicker
              {...form.picker(relationship)}
              items={relationships}
              selectedValue={form.values[email] ? form.values[relationship] : undefined}
              title="Relationship"
            />
          </View>
        ))}
      </View>
      <ErrorMessage showMessage={isError} />
      <CTAButton
        disabled={isError}
        handleOnPress={form.submit}
        loading={save.loading}
        text={i18n.string(done)}
      />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 160, paddingHorizontal: 25, paddingTop: 30 },
  slots: { marginTop: 20 },
  email: { marginBottom: 12 },
  // Separates the e-mail error from the relationship's title below.
  error: { marginBottom: 12 },
});
