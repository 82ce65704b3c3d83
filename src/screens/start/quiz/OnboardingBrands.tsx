import { StyleSheet, View } from 'react-native';
import { defineMetaobjectsQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { type MetaobjectPages, readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { BrandsAlphabetList } from '@/components/ui/AlphabetList/BrandsAlphabetList';
import type { AlphabetItem } from '@/components/ui/AlphabetList/groupByAlphabet';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP, ONE_HOUR_IN_MS } from '@/core/constants';
import { compareStrings } from '@/core/utilities/lists';
import { keys } from '@/i18n/i18n';
import { ListEnd } from '@/navigation/page/ListEnd';
import { normalizeBrandName } from '@/screens/shop/Brands/brandNames';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { StepTitle } from './StepTitle';
import type { QuizStepProps } from './useStyleQuiz';

const onboardingVendorsQuery = defineMetaobjectsQuery({
  name: 'onboarding-vendors',
  type: 'vendor',
  access: 'everybody',
  pageSize: 250,
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
});

/** Returns the brands that the shop currently sells, by name. */
const getActiveBrands = (data: MetaobjectPages | undefined): AlphabetItem[] =>
  readMetaobjects<'active' | 'name'>(data)
    .flatMap(({ active, handle, name }) =>
      name && active?.toLowerCase() === 'true' ? { key: handle.toLowerCase(), value: name } : [],
    )
    .sort((first, second) => compareStrings(first.value, second.value));

/**
 * Returns a function that matches a brand by handle or name, since the hearts in the Shop tab store it in another
 * format.
 */
function matchesBrand({ key, value }: AlphabetItem): (entry: string) => boolean {
  const names = [key, value].map(normalizeBrandName);
  return (entry) => names.includes(normalizeBrandName(entry));
}

function toggleBrand(selected: readonly string[], item: AlphabetItem): string[] {
  const isThisBrand = matchesBrand(item);
  return selected.some(isThisBrand)
    ? selected.filter((entry) => !isThisBrand(entry))
    : [...selected, item.key];
}

/** The brand step of the style quiz. */
export function OnboardingBrands({ isScreen = false, quiz: { change, choices } }: QuizStepProps) {
  const vendors = useDefinedPagedQuery(onboardingVendorsQuery());
  useFetchAllPages(vendors);
  return (
    <View style={isScreen ? undefined : fill}>
      <StepTitle hint={keys.welcome.selectMessage} isScreen={isScreen} title={keys.welcome.brandsTitle} />
      <BrandsAlphabetList
        items={getActiveBrands(vendors.data)}
        listFooterComponent={<ListEnd list={vendors} />}
        renderRow={(item) => (
          <BrandRow
            isSelected={choices.brands.some(matchesBrand(item))}
            name={item.value}
            onPress={() => change({ brands: toggleBrand(choices.brands, item) })}
          />
        )}
        renderSectionFooter={() => <Divider style={isScreen ? styles.divider : styles.shortDivider} />}
        showAlphabetIndex={!isScreen}
      />
    </View>
  );
}

const fill = { flex: 1 };

function BrandRow({ isSelected, name, onPress }: { isSelected: boolean; name: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityLabel={name}
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[styles.box, isSelected && styles.selected]} />
      <Text style={styles.name} type="proxima-xs">
        {name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: 10 },
  // Leaves space for the alphabet index at the side.
  shortDivider: { marginRight: 32, marginVertical: 10 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, marginBottom: 12 },
  name: { flexShrink: 1 },
  box: { borderColor: '#4A4A4A', borderWidth: 1, height: 15, width: 15 },
  selected: { backgroundColor: '#1A1A1A', borderColor: '#1A1A1A' },
});
