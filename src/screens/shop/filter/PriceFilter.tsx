import { getFieldHints } from '@platform/controls/fieldHints';
import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { Refinement } from '@/records/shop/CorlaProductIndex';
import { fonts } from '@/theme/fonts';
import { createStyles, useStyles } from '@/theme/styles';
import {
  createPriceFilter,
  getCurrencySign,
  PRICE_FILTER,
  type PriceBounds,
  parsePriceBounds,
  removeCurrencySign,
} from './priceBounds';

type Props = {
  /** The current price filter. */
  selected?: string;
  currencyCode: string;
  handleSet: (filterKey: string, values: string[]) => void;
  /** The filter with the price range of the whole list. */
  filter: Refinement;
};

/** The fields for the minimum and maximum price. They start with the selected range, or that of the whole list. */
export function PriceFilter({ selected, currencyCode, filter, handleSet }: Props) {
  const [bounds, setBounds] = useState<PriceBounds>(() => {
    const fullRange = filter.values?.[0]?.value;
    return parsePriceBounds(selected ?? fullRange, currencyCode) ?? { min: '', max: '' };
  });
  const updateBounds = (changed: Partial<PriceBounds>) => {
    const next = { ...bounds, ...changed };
    setBounds(next);
    const price = createPriceFilter(next);
    handleSet(PRICE_FILTER, price ? [price] : []);
  };
  const sign = getCurrencySign(currencyCode);
  const { from, to } = keys.filterModal;
  return (
    <>
      <PriceInput
        label={i18n.string(from)}
        onChange={(min) => updateBounds({ min })}
        sign={sign}
        value={bounds.min}
      />
      <PriceInput
        label={i18n.string(to)}
        onChange={(max) => updateBounds({ max })}
        sign={sign}
        value={bounds.max}
      />
    </>
  );
}

type PriceInputProps = { label: string; onChange: (text: string) => void; sign: string; value: string };

function PriceInput({ label, onChange, sign, value }: PriceInputProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.row}>
      <Text
        adjustsFontSizeToFit
        numberOfLines={1}
        style={styles.label}
        textTransform="uppercase"
        type="proxima-regular-xs"
      >
        {`${label}:`}
      </Text>
      <View style={styles.box}>
        <Text type="proxima-regular-xs">{sign}</Text>
        <TextInput
          {...getFieldHints({ name: label, value })}
          accessibilityLabel={label}
          inputMode="decimal"
          onChangeText={(text) => onChange(removeCurrencySign(text))}
          returnKeyType="done"
          selectTextOnFocus
          style={styles.input}
          underlineColorAndroid="transparent"
          value={value}
        />
      </View>
    </View>
  );
}

const stylesFactory = createStyles(({ bordersLight, textPrimary }) => ({
  row: { alignItems: 'center', flexDirection: 'row', marginTop: 12 },
  label: { width: 48 },
  box: {
    alignItems: 'center',
    borderColor: bordersLight,
    borderWidth: 1,
    flexDirection: 'row',
    height: 44,
    paddingHorizontal: 10,
    width: 100,
  },
  input: {
    color: textPrimary,
    flex: 1,
    fontFamily: fonts['secondary-regular'],
    fontSize: 12,
    height: '100%',
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
}));
