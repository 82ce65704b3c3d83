import { Keyboard, StyleSheet, View } from 'react-native';
import { requestAccountLink } from '@/backend/loyalty/customer/customer';
import { FormTextInput } from '@/components/forms/FormTextInput/FormTextInput';
import { emailChecks } from '@/components/forms/presets';
import { meets, required } from '@/components/forms/schema';
import { useForm } from '@/components/forms/useForm';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ErrorMessage } from '@/components/ui/ErrorMessage';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { useCustomMutation } from '@/state/query/useCustomMutation';

const { done, ownEmail, placeholderEmail } = keys.id_v2.loyalty.linkAccounts;

/** Asks for the other account's e-mail address. After a failure the member has to reopen the screen. */
export function LinkAccountsForm({ customer }: { customer: VoskCustomer }) {
  const { isError, mutateAsync: requestLink } = useCustomMutation(
    ['vosk', 'request-account-link'],
    requestAccountLink,
  );
  // Failures are shown in the form.
  const request = useAction('link-accounts', (email: string) => requestLink(email).catch(logError));
  const isOtherAccount = (email: string) => email.toLowerCase() !== customer.email?.toLowerCase();
  const form = useForm({
    initialValues: { email: '' },
    schema: {
      email: [
        required(i18n.string(keys.personalDetails.emailInvalid)),
        ...emailChecks(),
        meets(isOtherAccount, i18n.string(ownEmail)),
      ],
    },
    onSubmit: ({ email }) => request.handleOnPress(email),
  });
  return (
    <View style={styles.form}>
      <FormTextInput
        {...form.text('email')}
        disabledValidateOnTouch
        // Only the button submits, since the request can't be undone.
        onSubmitEditing={Keyboard.dismiss}
        placeholder={i18n.string(placeholderEmail)}
        required
      />
      <ErrorMessage showMessage={isError} />
      <CTAButton
        disabled={isError || !customer.canSubmitMergeRequest}
        handleOnPress={form.submit}
        loading={request.loading}
        text={i18n.string(done)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 8 } });
