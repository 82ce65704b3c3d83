import type { ProductIndexGridProps } from '@offered/framework/app-builder/listing/ProductIndexGridProps';
import { Text } from '@platform/media/text';
import { ProductIndexStyles } from './ProductIndexStyles';

const ERROR = 'We were unable to load the information at this time. Please try again.';

export const ListingError = ({
  errorText = ERROR,
  errorTextStyle,
}: Pick<ProductIndexGridProps, 'errorText' | 'errorTextStyle'>) => (
  <Text style={[ProductIndexStyles.error, errorTextStyle]}>{errorText}</Text>
);
