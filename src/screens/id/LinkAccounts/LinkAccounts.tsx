import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  requestAccountLink,
  useVoskCustomerQuery,
  voskCustomerQuery,
} from '@/backend/loyalty/customer/customer';
import { FormTextInput } from '@/components/forms/FormTextInput';
import { emailChecks } from '@/components/forms/presets';
import { meets, required } from '@/components/forms/schema';
import { useForm } from '@/components/forms/useForm';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ErrorMessage } from '@/components/ui/ErrorMessage';
import { Loading } from '@/components/ui/Loading';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { useAction } from '@/navigation/page/useAction';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useCustomMutation } from '@/state/query/useCustomMutation';

const strings = keys.id_v2.loyalty.linkAccounts;

/** The i18n keys of a paragraph's parts. Some parts are underlined. */
type Paragraph = readonly (string | { underlinedKey: string })[];

const customerService = { underlinedKey: strings.customerService };
const corlaDesktop = { underlinedKey: strings.corlaDesktop };

/** The Japanese sentences are complete without the underlined parts. */
const getInstructions = (isJapanese: boolean): Paragraph[] =>
  [
    [strings.description1, corlaDesktop],
    [strings.description2],
    [strings.description3, corlaDesktop, strings.description4],
    [strings.furtherInquiries, customerService],
    [strings.enterSecondaryEmail],
  ].map((paragraph) => (isJapanese ? paragraph.filter((part) => typeof part === 'string') : paragraph));

const getLatestRequest = (membership?: VoskCustomer) => membership?.mergeRequests?.edges?.at(-1)?.node;

/** Lets a member request that the points of another account are merged into this one. */
export default function LinkAccounts() {
  const query = useVoskCustomerQuery();
  useEffect(() => {
    // The retailer may have processed the request by now.
    voskCustomerQuery().invalidate().catch(logError);
  }, []);
  return (
    <MemberPage title={i18n.string(strings.title)}>
      <QueryContent loading={<LinkRequest />} query={query}>
        {(membership) => <LinkRequest membership={membership} />}
      </QueryContent>
    </MemberPage>
  );
}

/** The status of the member's request, or the form to make one. */
function LinkRequest({ membership }: { membership?: VoskCustomer }) {
  const { pop } = useNavigator();
  const isJapanese = Boolean(useLocale()?.isJALanguage);
  const request = getLatestRequest(membership);
  const email = request?.mergedAccountEmail ?? '';
  const statusMessage =
    request?.status === 'REQUESTED' ? strings.thankYouForSubmitting : strings.alreadyCompleted;
  const paragraphs: Paragraph[] = request
    ? [[statusMessage], [strings.furtherInquiries, customerService]]
    : getInstructions(isJapanese);
  return (
    <View style={styles.page}>
      {paragraphs.map((paragraph) => (
        <Text key={String(paragraph[0])} lineHeight={24} type="georgia-md">
          {paragraph.map((part) =>
            typeof part === 'string' ? (
              i18n.string(part, { email })
            ) : (
              <Text key={part.underlinedKey} lineHeight={24} style={styles.underlined} type="georgia-md">
                {i18n.string(part.underlinedKey)}
              </Text>
            ),
          )}
        </Text>
      ))}
      {!membership && <Loading />}
      {membership && !request && <LinkAccountsForm membership={membership} />}
      {request && <CTAButton handleOnPress={pop} text={i18n.string(strings.done)} />}
    </View>
  );
}

/** Asks for the other account's e-mail address. After a failure the member has to reopen the screen. */
function LinkAccountsForm({ membership }: { membership: VoskCustomer }) {
  const { isError, mutateAsync: requestLink } = useCustomMutation(
    ['vosk', 'request-account-link'],
    requestAccountLink,
  );
  // Failures are shown in the form.
  const request = useAction('link-accounts', (email: string) => requestLink(email).catch(logError));
  const isOtherAccount = (email: string) => email.toLowerCase() !== membership.email?.toLowerCase();
  const form = useForm({
    initialValues: { email: '' },
    schema: {
      email: [
        required(i18n.string(keys.personalDetails.emailInvalid)),
        ...emailChecks(),
        meets(isOtherAccount, i18n.string(strings.ownEmail)),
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
        placeholder={i18n.string(strings.placeholderEmail)}
        required
      />
      <ErrorMessage showMessage={isError} />
      <CTAButton
        disabled={isError || !membership.canSubmitMergeRequest}
        handleOnPress={form.submit}
        loading={request.loading}
        text={i18n.string(strings.done)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, marginHorizontal: 25 },
  underlined: { textDecorationLine: 'underline' },
  form: { gap: 8 },
});
