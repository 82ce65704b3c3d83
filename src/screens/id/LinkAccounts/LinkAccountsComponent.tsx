import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Loading } from '@/components/ui/Loading/Loading';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { LinkAccountsForm } from './LinkAccountsForm';

const texts = keys.id_v2.loyalty.linkAccounts;

/** The i18n keys of a paragraph. Those with a `name` are underlined. */
type Paragraph = readonly (string | { name: string })[];

const customerService = { name: texts.customerService };
const corlaDesktop = { name: texts.corlaDesktop };

/** The Japanese sentences are complete without the names. */
const getInvitation = (isJapanese: boolean): Paragraph[] =>
  [
    [texts.description1, corlaDesktop],
    [texts.description2],
    [texts.description3, corlaDesktop, texts.description4],
    [texts.furtherInquiries, customerService],
    [texts.enterSecondaryEmail],
  ].map((paragraph) => (isJapanese ? paragraph.filter((part) => typeof part === 'string') : paragraph));

const getRequest = (customer?: VoskCustomer) => customer?.mergeRequests?.edges?.at(-1)?.node;

export const LinkAccountsComponent = () => (
  <QueryContent loading={<LinkingState />} query={useVoskCustomerQuery()}>
    {(customer) => <LinkingState customer={customer} />}
  </QueryContent>
);

/** The status of the member's request, or the form to make one. */
function LinkingState({ customer }: { customer?: VoskCustomer }) {
  const { pop } = useNavigator();
  const isJapanese = Boolean(useLocale()?.isJALanguage);
  const request = getRequest(customer);
  const email = request?.mergedAccountEmail ?? '';
  const outcome = request?.status === 'REQUESTED' ? texts.thankYouForSubmitting : texts.alreadyCompleted;
  const paragraphs: Paragraph[] = request
    ? [[outcome], [texts.furtherInquiries, customerService]]
    : getInvitation(isJapanese);
  return (
    <View style={styles.page}>
      {paragraphs.map((paragraph) => (
        <Text key={String(paragraph[0])} lineHeight={24} type="georgia-md">
          {paragraph.map((part) =>
            typeof part === 'string' ? (
              i18n.string(part, { email })
            ) : (
              <Text key={part.name} lineHeight={24} style={styles.name} type="georgia-md">
                {i18n.string(part.name)}
              </Text>
            ),
          )}
        </Text>
      ))}
      {!customer && <Loading />}
      {customer && !request && <LinkAccountsForm customer={customer} />}
      {request && <CTAButton handleOnPress={pop} text={i18n.string(texts.done)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, marginHorizontal: 25 },
  name: { textDecorationLine: 'underline' },
});
