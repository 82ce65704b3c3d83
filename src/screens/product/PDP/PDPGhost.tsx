import { View } from 'react-native';
import { Skeleton } from '@/components/ui/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { PDPImages } from '@/screens/product/gallery/PDPImages';

const HORIZONTAL_PADDING = 40;
const DIVIDER = { height: 1, left: 0 };

/** The skeleton of a product page. */
export function PDPGhost() {
  const width = useScreenDimensions().screenWidth - HORIZONTAL_PADDING;
  return (
    <>
      <PDPImages />
      <View style={{ padding: 20, paddingTop: 32 }}>
        <Skeleton
          bars={[
            { height: 18, width: 195 },
            { height: 15, top: 30, width: 195 },
            { ...DIVIDER, top: 74, width },
            { height: 15, top: 93, width: 195 },
            { ...DIVIDER, top: 126, width },
            { height: 15, top: 145, width },
            { ...DIVIDER, top: 178, width },
          ]}
        />
      </View>
    </>
  );
}
