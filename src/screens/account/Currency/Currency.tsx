import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPicker } from '@/components/forms/FormPicker';
import { countriesArray } from '@/components/forms/pickLists';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { getLocaleCountry } from '@/core/locale/helpers';
import { useLocale } from '@/core/locale/useLocale';
import { changeCurrencyCountry } from '@/customer/cart/changeCurrencyCountry';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';

/** Selects the country whose prices the shop shows. With `isForBag`, the screen returns to the bag afterward. */
export default function Currency({ params }: { params: { isForBag?: unknown } }) {
  const { open, pop } = useNavigator();
  const current = useLocale()?.currencyCountry || getLocaleCountry();
  const [selected, setSelected] = useState<string>();
  const country = selected ?? current;
  const finish = params.isForBag ? () => open('/cart') : pop;
  const update = useAction('change-currency', () => changeCurrencyCountry(country), finish);

  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.accountDetails.currency)} />
      <View style={styles.content}>
        <Text type="georgia-md">{i18n.string(keys.permissions.chooseCountry)}</Text>
        <FormPicker
          formFieldName=""
          items={countriesArray}
          label={i18n.string(keys.permissions.chooseCountry)}
          selectedValue={country}
          setFormField={(_name, value) => setSelected(value)}
        />
        <CTAButton
          {...update}
          disabled={!country}
          style={styles.button}
          text={i18n.string(keys.appSettings.update)}
        />
      </View>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, gap: 18, paddingBottom: 18, paddingHorizontal: 20, paddingTop: 24 },
  button: { marginTop: 'auto' },
});
