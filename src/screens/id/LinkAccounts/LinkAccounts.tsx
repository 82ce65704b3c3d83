import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery, voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Loading } from '@/components/ui/Loading';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { LinkAccountsForm } from './LinkAccountsForm';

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

const getLatestRequest = (customer?: VoskCustomer) => customer?.mergeRequests?.edges?.at(-1)?.node;

/** Lets a member request that the points of another account are merged into this one. */
export default function LinkAccounts() {
  useEffect(() => {
    // The retailer may have processed the request by now.
    voskCustomerQuery().invalidate().catch(logError);
  }, []);
  return (
    <MemberPage title={i18n.string(strings.title)}>
      <LinkRequest />
    </MemberPage>
  );
}

const LinkRequest = () => (
  <QueryContent loading={<LinkRequestStatus />} query={useVoskCustomerQuery()}>
    {(customer) => <LinkRequestStatus customer={customer} />}
  </QueryContent>
);

/** The status of the member's request, or the form to make one. */
function LinkRequestStatus({ customer }: { customer?: VoskCustomer }) {
  const { pop } = useNavigator();
  const isJapanese = Boolean(useLocale()?.isJALanguage);
  const request = getLatestRequest(customer);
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
      {!customer && <Loading />}
      {customer && !request && <LinkAccountsForm customer={customer} />}
      {request && <CTAButton handleOnPress={pop} text={i18n.string(strings.done)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, marginHorizontal: 25 },
  underlined: { textDecorationLine: 'underline' },
});
