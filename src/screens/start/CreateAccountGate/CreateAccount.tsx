import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { FormSwitch } from '@/components/forms/AssetSwitch/FormSwitch';
import { showBirthday } from '@/components/forms/birthday';
import { FormDatePicker } from '@/components/forms/FormDatePicker/FormDatePicker';
import { FormFooter } from '@/components/forms/FormFooter';
import { FormScrollView } from '@/components/forms/FormScrollView';
import { FormPhoneInput } from '@/components/forms/FormTextInput/FormPhoneInput';
import { FormTextInput } from '@/components/forms/FormTextInput/FormTextInput';
import { formatPhoneForDisplay, isPhoneNumber } from '@/components/forms/phone';
import { matches, meets } from '@/components/forms/schema';
import { useForm } from '@/components/forms/useForm';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { during, perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { logout } from '@/customer/signOut/logout';
import { i18n, keys } from '@/i18n/i18n';
import type { WebPageType } from '@/navigation/linking/webPageTypes';
import { LegalText } from '@/screens/account/LegalText';
import { tellUnlessDone } from '@/screens/account/tellUnlessDone';
import { accountSelector } from '@/state/selectors/account';
import { type AccountField, createAccount } from './createAccount';

const BIRTHDAY = /^(0[1-9]|1[0-2])\/(0[1-9]|1\d|2\d|3[01])\/(19|20)\d{2}$/;

const DOUBLE_TAP_MS = 300;

type Draft = { values?: Record<AccountField, string>; wantsNewsletter?: boolean; wantsSms?: boolean };

/** The screen goes as soon as the names are sent. Should they be refused, it comes back as it was. */
const getDraft = perSession((): Draft => ({}));

/** Asks a new member for what the login page does not. */
export default function CreateAccount() {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const account = useSelector(accountSelector);
  const { data: customer } = useVoskCustomerQuery();
  const isJapan = useLocale()?.isJPRegion;
  const draft = getDraft();
  const [wantsNewsletter, setWantsNewsletter] = useState(draft.wantsNewsletter ?? false);
  const [wantsSms, setWantsSms] = useState(draft.wantsSms ?? false);
  const storedBirthday = showBirthday(customer?.birthdate);

  const filled = meets((value) => value.trim() !== '', i18n.string(keys.errors.required));
  const needsPhone = meets(
    (value) => !wantsSms || value.trim() !== '',
    i18n.string(keys.personalDetails.phoneNumberRequiredForSms),
  );
  const form = useForm<AccountField>({
    initialValues: draft.values ?? {
      firstName: account?.firstName ?? '',
      lastName: account?.lastName ?? '',
      phone: formatPhoneForDisplay(account?.phoneNumber?.phoneNumber ?? ''),
      birthday: storedBirthday,
    },
    followsInitialValues: true,
    schema: {
      firstName: [filled],
      lastName: [filled],
      phone: [needsPhone, isPhoneNumber()],
      birthday: [matches(BIRTHDAY, 'mm/dd/yyyy')],
    },
    async onSubmit(values) {
      if (!account) {
        // The gates then choose the screen.
        await tellUnlessDone(fetchAccount(dispatch));
        return;
      }
      Object.assign(draft, { values, wantsNewsletter, wantsSms });
      // The first thing that is sent closes the screen, and a second tap would land on the tab bar behind it.
      await during(delay(DOUBLE_TAP_MS));
      const details = { account, storedBirthday, values, wantsNewsletter, wantsSms };
      await tellUnlessDone(createAccount(dispatch, details));
    },
  });

  const openPage = (type: WebPageType) => navigation.navigate('LegalWebView', { type });
  const text = (name: AccountField, title: string) => ({
    ...form.text(name),
    placeholder: i18n.string(title).toUpperCase(),
    visualType: 'underline' as const,
  });
  const { bdayFormat, birthday, inputTitles } = keys.joinNowForm;
  const texts = keys.createAccountForm;
  const email = account?.emailAddress?.emailAddress;

  return (
    <ScreenWrapper
      scroll={false}
      sentryLabel={i18n.string(keys.screenIds.personalDetails)}
      showTopDivider
      wrapInSafeArea
    >
      <DropdownHeader
        onBackPress={() => logout(dispatch).catch(logError)}
        title={i18n.string(keys.screenTitles.createAccount)}
      />
      <FormScrollView contentContainerStyle={styles.content} form={form}>
        <View style={styles.intro}>
          <Text type="proxima-regular-sm">{i18n.string(texts.description)}</Text>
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
        <FormPhoneInput {...text('phone', texts.phoneNumber)} />
        <FormDatePicker
          {...form.picker('birthday')}
          placeholder={i18n.string(bdayFormat)}
          title={i18n.string(birthday)}
        />
        <Text style={styles.note} type="proxima-regular-xs">
          {i18n.string(texts.birthdayHelper)}
        </Text>
        <View style={styles.consents}>
          <FormSwitch
            label={i18n.string(texts.newsletterOptIn)}
            onValueChange={setWantsNewsletter}
            value={wantsNewsletter}
          >
            <LegalText onOpen={openPage} text="newsletter" />
          </FormSwitch>
          {!isJapan && (
            <FormSwitch label={i18n.string(texts.smsOptIn)} onValueChange={setWantsSms} value={wantsSms}>
              <LegalText onOpen={openPage} text="sms" />
            </FormSwitch>
          )}
          <LegalText onOpen={openPage} text="loyalty" />
        </View>
      </FormScrollView>
      <FormFooter form={form} text={i18n.string(texts.continue)} />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 40, paddingHorizontal: 20, paddingTop: 24 },
  intro: { gap: 6, marginBottom: 24 },
  email: { opacity: 0.75 },
  note: { fontStyle: 'italic', marginTop: 6 },
  consents: { gap: 26, marginTop: 24 },
});
