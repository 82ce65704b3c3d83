import { type DimensionValue, View } from 'react-native';

type Props = { height?: DimensionValue; width?: DimensionValue };

/** Empty space: the app's only spacer. */
export const Gap = (size: Props) => <View style={size} />;
