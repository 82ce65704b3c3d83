import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';

export const Loading = ({ style }: { style?: StyleProp<ViewStyle> }) => <ActivityIndicator style={style} />;
