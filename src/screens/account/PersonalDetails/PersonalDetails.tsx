import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { FormDatePicker } from '@/components/forms/FormDatePicker';
import { FormFooter } from '@/components/forms/FormFooter';
import { FormPhoneInput } from '@/components/forms/FormPhoneInput';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormSwitch } from '@/components/forms/FormSwitch';
import { FormTextInput } from '@/components/forms/FormTextInput';
import { type TrySubmit, useForm } from '@/components/forms/useForm';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { LinkText } from '@/components/ui/LinkText';
import { PressableText } from '@/components/ui/PressableText';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { useMember } from '@/customer/account/useMember';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { saveDetails } from '@/screens/account/detailsForm/saveDetails';
import { type Details, type DetailsField, useDetails } from '@/screens/account/detailsForm/useDetails';
import { LegalText } from '@/screens/account/LegalText';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';

/** Edits the member's name and contact details. */
export default function PersonalDetails() {
  const member = useMember();
  const { pop } = useNavigator();
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.accountDetails.personalDetails)} />
      <MembersOnly>{member.status === 'known' && <DetailsForm account={member.account} />}</MembersOnly>
    </ScreenWrapper>
  );
}

function DetailsForm({ account }: { account: CustomerAccount }) {
  const { open, pop } = useNavigator();
  const { languages } = useLocale() ?? {};
  const color = useTierInfo().currentTier?.hex_color ?? undefined;
  const { data: membership } = useVoskCustomerQuery();
  const { initialValues, isSmsOn, schema, setWantsSms, stored } = useDetails(account);
  const { showsSmsOptIn, storedBirthday } = stored;

  const save = useAction('save-details', async (values: Details, trySubmit: TrySubmit) => {
    if (await trySubmit(saveDetails({ ...stored, values }))) pop();
  });
  const form = useForm<DetailsField | 'email'>({
    initialValues: { email: account.emailAddress?.emailAddress ?? '', ...initialValues },
    followsInitialValues: true,
    schema,
    onSubmit: save.handleOnPress,
  });
  const changeSms = (isWanted: boolean) => {
    setWantsSms(isWanted);
    form.touch('phone');
  };
  const text = (name: DetailsField | 'email', title: string) => ({
    ...form.text(name),
    placeholder: i18n.string(title),
    visualType: 'underline' as const,
  });
  const { birthdayHelper, deleteAccount, privacyPolicyInfo1, privacyPolicyInfo2, privacyPolicyInfo3 } =
    keys.personalDetails;
  const { bdayFormat, birthday, inputTitles } = keys.joinNowForm;

  const nameFields = form.names
    .filter((name) => name === 'firstName' || name === 'lastName')
    .map((name) => <FormTextInput key={name} {...text(name, inputTitles[name])} required />);

  return (
    <>
      <FormScrollView contentContainerStyle={styles.content} form={form}>
        <Text accessibilityRole="header" style={styles.title} type="georgia-xl">
          {i18n.string(keys.accountDetails.personalDetails)}
        </Text>
        {nameFields}
        <FormTextInput
          {...text('email', inputTitles.email)}
          containerStyles={styles.fixed}
          editable={false}
        />
        <FormPhoneInput {...text('phone', keys.createAccountForm.phoneNumber)} />
        {showsSmsOptIn && (
          <FormSwitch
            color={color}
            label={i18n.string(keys.createAccountForm.smsOptIn)}
            onValueChange={changeSms}
            value={isSmsOn}
          >
            <LegalText onOpen={(page) => open(`/${page}`)} text="sms" />
          </FormSwitch>
        )}
        <View style={[styles.birthday, showsSmsOptIn && styles.afterSwitch]}>
          <FormDatePicker
            {...form.picker('birthday')}
            // Disabled until the record has loaded, since it may contain a birthday, which can't be changed here.
            editable={Boolean(membership) && storedBirthday === ''}
            placeholder={i18n.string(bdayFormat)}
            title={i18n.string(birthday)}
          />
        </View>
        <LinkText
          links={[
            i18n.string(birthdayHelper[0]),
            { text: i18n.string(birthdayHelper[1]), onLinkPress: () => open('/contact') },
            i18n.string(birthdayHelper[2]),
          ]}
          linkTextStyle={styles.link}
          // Japanese text is never italic, so the note is upright wherever it may be Japanese.
          textStyle={languages?.includes('ja') ? undefined : styles.note}
          type="proxima-regular-xs"
        />
        <View style={styles.privacy}>
          <LinkText
            links={[
              i18n.string(privacyPolicyInfo1),
              { text: i18n.string(privacyPolicyInfo2), onLinkPress: () => open('/privacy-statement') },
              i18n.string(privacyPolicyInfo3),
            ]}
            linkTextStyle={styles.link}
            type="proxima-regular-xs"
          />
        </View>
        <PressableText
          onPress={() => open('/data-request-form')}
          style={styles.link}
          type="proxima-regular-xs"
        >
          {i18n.string(deleteAccount)}
        </PressableText>
      </FormScrollView>
      <FormFooter form={form} loading={save.loading} text={i18n.string(keys.personalDetails.buttonTitle)} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20 },
  title: { marginBottom: 24, marginTop: 4 },
  fixed: { opacity: 0.5 },
  birthday: { marginBottom: 6 },
  afterSwitch: { marginTop: 30 },
  note: { fontStyle: 'italic', fontWeight: '300' },
  privacy: { marginBottom: 24, marginTop: 30 },
  link: { textDecorationLine: 'underline' },
});
