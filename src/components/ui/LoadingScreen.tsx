import { View } from 'react-native';
import { Loading } from '@/components/ui/Loading';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';

type Props = {
  /** The height that other content on the screen needs. */
  height?: number;
};

/** The activity indicator in place of a screen's content, while its first data loads. */
export function LoadingScreen({ height = 132 }: Props) {
  const { screenHeight, bottomInset } = useScreenDimensions();
  return (
    <View
      style={{ alignItems: 'center', height: screenHeight - bottomInset - height, justifyContent: 'center' }}
    >
      <Loading />
    </View>
  );
}
