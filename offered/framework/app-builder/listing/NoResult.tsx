import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { View } from 'react-native';
import type { ListingSectionProps } from './ListingSectionProps';
import { isFiltered } from './listingQuery';
import { ProductIndexStyles } from './ProductIndexStyles';

const strings = translationKeys.tarvik.productIndex;

/** Replaces the products if there are none. If the shopper has selected filters, they can be reset here. */
export function NoResult({ listing, props, record }: ListingSectionProps) {
  if (props.renderNoResult) return props.renderNoResult(record, listing.handleFilterReset);
  return (
    <View style={ProductIndexStyles.noResultContainer}>
      <Text style={ProductIndexStyles.noResultText}>{kitI18n.string(strings.noResults)}</Text>
      {isFiltered(props) && (
        <Pressable
          accessibilityRole="button"
          onPress={listing.handleFilterReset}
          style={ProductIndexStyles.resetButton}
        >
          <Text>{kitI18n.string(strings.resetFilters)}</Text>
        </Pressable>
      )}
    </View>
  );
}
