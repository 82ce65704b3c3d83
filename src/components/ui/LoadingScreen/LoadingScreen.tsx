import { View } from 'react-native';
import { Loading } from '@/components/ui/Loading/Loading';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';

type Props = {
  /** How much of the screen's height is left to other content. */
  height?: number;
};

/** Stands in for a screen's content while its first data loads. */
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
