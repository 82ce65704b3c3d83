import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { FormSwitch } from '@/components/forms/AssetSwitch/FormSwitch';
import { showBirthday } from '@/components/forms/birthday';
import { FormDatePicker } from '@/components/forms/FormDatePicker/FormDatePicker';
import { FormFooter } from '@/components/forms/FormFooter';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormPhoneInput } from '@/components/forms/FormTextInput/FormPhoneInput';
import { FormTextInput } from '@/components/forms/FormTextInput/FormTextInput';
import { formatPhoneForDisplay, isPhoneNumber } from '@/components/forms/phone';
import { meets } from '@/components/forms/schema';
import { useForm } from '@/components/forms/useForm';
import { LinkText } from '@/components/ui/LinkText/LinkText';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { LegalText } from '@/screens/account/LegalText';
import { tellUnlessDone } from '@/screens/account/tellUnlessDone';
import { smsMarketingOverrideSelector } from '@/state/selectors/loyalty';
import { type DetailsField, saveDetails } from './saveDetails';

export function PersonalDetailsComponent({ account }: { account: CustomerAccount }) {
  const dispatch = useDispatch();
  const { open, pop } = useNavigator();
  const isJapan = useLocale()?.isJPRegion;
  const color = useTierInfo().currentTier?.hex_color ?? undefined;
  const { data: customer } = useVoskCustomerQuery();
  const override = useSelector(smsMarketingOverrideSelector);
  const wasSubscribed = override ?? account.phoneNumber?.marketingState === 'SUBSCRIBED';
  const [wantsSms = wasSubscribed, setWantsSms] = useState<boolean>();
  const isBirthdayMissing = !customer?.birthdate;

  const filled = () => meets((value) => value.trim() !== '', i18n.string(keys.errors.required));
  const needsPhone = meets(
    (value) => !wantsSms || value.trim() !== '',
    i18n.string(keys.personalDetails.phoneNumberRequiredForSms),
  );
  const form = useForm<DetailsField>({
    initialValues: {
      firstName: account.firstName ?? '',
      lastName: account.lastName ?? '',
      email: account.emailAddress?.emailAddress ?? '',
      phone: formatPhoneForDisplay(account.phoneNumber?.phoneNumber ?? ''),
      birthday: showBirthday(customer?.birthdate),
    },
    followsInitialValues: true,
    schema: { firstName: [filled()], lastName: [filled()], phone: [needsPhone, isPhoneNumber()] },
    async onSubmit(values) {
      const details = { account, isBirthdayMissing, values, wantsSms, wasSubscribed };
      if (await tellUnlessDone(saveDetails(dispatch, details))) pop();
    },
  });
  const changeSms = (isWanted: boolean) => {
    setWantsSms(isWanted);
    form.touch('phone');
  };
  const text = (name: DetailsField, title: string) => ({
    ...form.text(name),
    placeholder: i18n.string(title),
    visualType: 'underline' as const,
  });
  const { birthdayHelper, deleteAccount, privacyPolicyInfo1, privacyPolicyInfo2, privacyPolicyInfo3 } =
    keys.personalDetails;
  const { bdayFormat, birthday, inputTitles } = keys.joinNowForm;

  const names = form.names
    .filter((name) => name === 'firstName' || name === 'lastName')
    .map((name) => <FormTextInput key={name} {...text(name, inputTitles[name])} required />);

  return (
    <>
      <FormScrollView contentContainerStyle={styles.content} form={form}>
        <Text accessibilityRole="header" style={styles.title} type="georgia-xl">
          {i18n.string(keys.accountDetails.personalDetails)}
        </Text>
        {names}
        <FormTextInput
          {...text('email', inputTitles.email)}
          containerStyles={styles.fixed}
          editable={false}
        />
        <FormPhoneInput {...text('phone', keys.createAccountForm.phoneNumber)} />
        {!isJapan && (
          <FormSwitch
            color={color}
            label={i18n.string(keys.createAccountForm.smsOptIn)}
            onValueChange={changeSms}
            value={wantsSms}
          >
            <LegalText onOpen={(page) => open(`/${page}`)} text="sms" />
          </FormSwitch>
        )}
        <View style={[styles.birthday, !isJapan && styles.afterSwitch]}>
          <FormDatePicker
            {...form.picker('birthday')}
            editable={isBirthdayMissing}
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
          textStyle={isJapan ? undefined : styles.note}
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
        <Text
          accessibilityLabel={i18n.string(deleteAccount)}
          accessibilityRole="link"
          onPress={() => open('/data-request-form')}
          style={styles.link}
          type="proxima-regular-xs"
        >
          {i18n.string(deleteAccount)}
        </Text>
      </FormScrollView>
      <FormFooter form={form} text={i18n.string(keys.personalDetails.buttonTitle)} />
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
