import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { FormSwitch } from '@/components/forms/AssetSwitch/FormSwitch';
import { formatBirthday } from '@/components/forms/birthday';

import { FormDatePicker } from '@/components/forms/FormDatePicker';
import { FormFooter } from '@/components/forms/FormFooter';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormPhoneInput } from '@/components/forms/FormTextInput/FormPhoneInput';
import { FormTextInput } from '@/components/forms/FormTextInput/FormTextInput';
import { formatPhoneForDisplay } from '@/components/forms/phone';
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
import {
  createDetailsSchema,
  type Details,
  type DetailsField,
} from '@/screens/account/detailsForm/detailsSchema';
import { saveDetails } from '@/screens/account/detailsForm/saveDetails';
import { LegalText } from '@/screens/account/LegalText';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { isSmsSubscribedSelector } from '@/state/selectors/loyalty';

/** Edits the member's name and contact details. */
export default function PersonalDetails() {
  const member = useMember();
  const { pop } = useNavigator();
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.accountDetails.personalDetails)} />
      <MembersOnly>{member.status === 'known' && <DetailsForm account={member.customer} />}</MembersOnly>
    </ScreenWrapper>
  );
}

function DetailsForm({ account }: { account: CustomerAccount }) {
  const { open, pop } = useNavigator();
  const { languages, smsSender } = useLocale() ?? {};
  const isSmsAvailable = Boolean(smsSender);
  const color = useTierInfo().currentTier?.hex_color ?? undefined;
  const { data: customer } = useVoskCustomerQuery();
  const isSubscribed = useSelector(isSmsSubscribedSelector);
  const [wantsSms, setWantsSms] = useState<boolean>();
  const isSmsOn = isSmsAvailable && (wantsSms ?? isSubscribed);
  const storedBirthday = formatBirthday(customer?.birthdate);

  const save = useAction('save-details', async (values: Details, trySubmit: TrySubmit) => {
    const saving = saveDetails({
      account,
      showsSmsOptIn: isSmsAvailable,
      storedBirthday,
      values,
      wantsSms,
    });
    if (await trySubmit(saving)) pop();
  });
  const form = useForm<DetailsField | 'email'>({
    initialValues: {
      firstName: account.firstName ?? '',
      lastName: account.lastName ?? '',
      email: account.emailAddress?.emailAddress ?? '',
      phone: formatPhoneForDisplay(account.phoneNumber?.phoneNumber ?? ''),
      birthday: storedBirthday,
    },
    followsInitialValues: true,
    schema: createDetailsSchema(isSmsOn),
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
        {isSmsAvailable && (
          <FormSwitch
            color={color}
            label={i18n.string(keys.createAccountForm.smsOptIn)}
            onValueChange={changeSms}
            value={isSmsOn}
          >
            <LegalText onOpen={(page) => open(`/${page}`)} text="sms" />
          </FormSwitch>
        )}
        <View style={[styles.birthday, isSmsAvailable && styles.afterSwitch]}>
          <FormDatePicker
            {...form.picker('birthday')}
            // Disabled until the record has loaded, since it may contain a birthday, which can't be changed here.
            editable={Boolean(customer) && storedBirthday === ''}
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
