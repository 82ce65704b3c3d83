import { StyleSheet } from 'react-native';
import { LinkText } from '@/components/ui/LinkText';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import type { WebPageType } from '@/navigation/linking/webPageTypes';

const { createAccountForm, joinNowForm } = keys;

type Segment = readonly [text: string, page?: WebPageType];

/** The legal text below the forms. A segment with the name of a page links to that page. */
const legalTexts = {
  newsletter: [
    [createAccountForm.newsletterDisclosure[0]],
    [createAccountForm.newsletterDisclosure[1], 'terms-and-conditions'],
    [createAccountForm.newsletterDisclosure[2]],
    [createAccountForm.newsletterDisclosure[3], 'privacy-statement'],
    [createAccountForm.newsletterDisclosure[4]],
    [createAccountForm.newsletterDisclosure[5], 'cookie-policy'],
    [createAccountForm.newsletterDisclosure[6]],
  ],
  sms: [
    [createAccountForm.smsTerms[0]],
    [createAccountForm.smsTerms[1], 'privacy-statement'],
    [createAccountForm.smsTerms[2]],
    [createAccountForm.smsTerms[3], 'terms-and-conditions'],
    [createAccountForm.smsTerms[4]],
  ],
  loyalty: [
    [joinNowForm.loyaltyDisclosure[0]],
    [joinNowForm.loyaltyDisclosure[1], 'terms-and-conditions'],
    [joinNowForm.loyaltyDisclosure[2]],
    [joinNowForm.loyaltyDisclosure[3], 'loyalty-terms'],
    [joinNowForm.loyaltyDisclosure[4]],
    [joinNowForm.loyaltyDisclosure[5], 'privacy-statement'],
    [joinNowForm.loyaltyDisclosure[6]],
    [joinNowForm.loyaltyDisclosure[7], 'cookie-policy'],
    [joinNowForm.loyaltyDisclosure[8]],
    [joinNowForm.loyaltyDisclosure[9]],
    [joinNowForm.loyaltyDisclosure[10], 'california-privacy-statement'],
    [joinNowForm.loyaltyDisclosure[11]],
  ],
} satisfies Record<string, readonly Segment[]>;

type Props = { text: keyof typeof legalTexts; onOpen: (page: WebPageType) => void };

export function LegalText({ onOpen, text }: Props) {
  const { smsSender: sender = '' } = useLocale() ?? {};
  const segments: readonly Segment[] = legalTexts[text];
  return (
    <LinkText
      links={segments.map(([key, page]) => {
        const label = i18n.string(key, { sender });
        return page ? { text: label, onLinkPress: () => onOpen(page) } : label;
      })}
      linkTextStyle={styles.link}
      type="proxima-regular-xs"
    />
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
