import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormDatePicker } from '@/components/forms/FormDatePicker';
import { FormFooter } from '@/components/forms/FormFooter';
import { FormPhoneInput } from '@/components/forms/FormPhoneInput';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormSwitch } from '@/components/forms/FormSwitch';
import { FormTextInput } from '@/components/forms/FormTextInput';
import { matches } from '@/components/forms/schema';
import { type TrySubmit, useForm } from '@/components/forms/useForm';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { attempt } from '@/core/utilities/attempt';
import { refetchAccount } from '@/customer/account/profile';
import { useMember } from '@/customer/account/useMember';
import { logout } from '@/customer/signOut/logout';
import { i18n, keys } from '@/i18n/i18n';
import type { WebPageType } from '@/navigation/linking/webPageTypes';
import { useAction } from '@/navigation/page/useAction';
import { type CustomerAccount, hasMarketingConsent } from '@/records/shop/CustomerAccount';
import { type Details, type DetailsField, useDetails } from '@/screens/account/detailsForm/useDetails';
import { LegalText } from '@/screens/account/LegalText';
import { saveNewMember } from './saveNewMember';

/** Collects the details of new members. The gates show it to members without a name. */
export default function CreateAccount() {
  const member = useMember();
  // The names may have been saved on another device.
  useRefetchOnResume(true, () => attempt(refetchAccount));
  return (
    <ScreenWrapper scroll={false} sentryLabel="PERSONALDETAILS" showTopDivider wrapInSafeArea>
      <DropdownHeader
        onBackPress={() => logout().catch(logError)}
        title={i18n.string(keys.screenTitles.createAccount)}
      />
      {member.status === 'known' && <NewMemberForm account={member.account} />}
    </ScreenWrapper>
  );
}

const BIRTHDAY = /^(0[1-9]|1[0-2])\/(0[1-9]|1\d|2\d|3[01])\/(19|20)\d{2}$/;

/** The form for details that the login page doesn't collect. Once the names are saved, the gate opens Home. */
function NewMemberForm({ account }: { account: CustomerAccount }) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isNewsletterSubscribed = hasMarketingConsent(account.emailAddress);
  // Follows the account's setting until the member presses the switch, since they may have signed up in the web shop.
  const [wantsNewsletter = isNewsletterSubscribed, setWantsNewsletter] = useState<boolean>();
  const { initialValues, isSmsOn, schema, setWantsSms, stored } = useDetails(
    account,
    keys.createAccountForm.smsNeedsPhone,
  );

  const save = useAction('create-account', async (values: Details, trySubmit: TrySubmit) => {
    await trySubmit(saveNewMember({ ...stored, values, wantsNewsletter }));
  });
  const form = useForm<DetailsField>({
    initialValues,
    followsInitialValues: true,
    schema: { ...schema, birthday: [matches(BIRTHDAY, 'mm/dd/yyyy')] },
    onSubmit: save.handleOnPress,
  });

  const openPage = (type: WebPageType) => navigation.navigate('LegalWebView', { type });
  const text = (name: DetailsField, title: string) => ({
    ...form.text(name),
    placeholder: i18n.string(title).toUpperCase(),
    visualType: 'underline' as const,
  });
  const { bdayFormat, birthday, inputTitles } = keys.joinNowForm;
  const strings = keys.createAccountForm;
  const email = account.emailAddress?.emailAddress;

  return (
    <>
      <FormScrollView contentContainerStyle={styles.content} form={form}>
        <View style={styles.intro}>
          <Text type="proxima-regular-sm">{i18n.string(strings.description)}</Text>
          {email && (
            <Text style={styles.email} type="proxima-regular-xs">
              {email}
            </Text>
          )}
        </View>
        {form.names
          .filter((name) => name === 'firstName' || name === 'lastName')
          .map((name) => (
            <FormTextInput key={name} {...text(name, inputTitles[name])} required />
          ))}
        <FormPhoneInput {...text('phone', strings.phoneNumber)} />
        <FormDatePicker
          {...form.picker('birthday')}
          placeholder={i18n.string(bdayFormat)}
          title={i18n.string(birthday)}
        />
        <Text style={styles.note} type="proxima-regular-xs">
          {i18n.string(strings.birthdayHelper)}
        </Text>
        <View style={styles.consents}>
          <FormSwitch
            label={i18n.string(strings.newsletterOptIn)}
            onValueChange={setWantsNewsletter}
            value={wantsNewsletter}
          >
            <LegalText onOpen={openPage} text="newsletter" />
          </FormSwitch>
          {stored.showsSmsOptIn && (
            <FormSwitch label={i18n.string(strings.smsOptIn)} onValueChange={setWantsSms} value={isSmsOn}>
              <LegalText onOpen={openPage} text="sms" />
            </FormSwitch>
          )}
          <LegalText onOpen={openPage} text="loyalty" />
        </View>
      </FormScrollView>
      <FormFooter form={form} loading={save.loading} text={i18n.string(strings.continue)} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 40, paddingHorizontal: 20, paddingTop: 24 },
  intro: { gap: 6, marginBottom: 24 },
  email: { opacity: 0.75 },
  note: { fontStyle: 'italic', marginTop: 6 },
  consents: { gap: 26, marginTop: 24 },
});
