import { View } from 'react-native';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PDPImages } from '@/screens/product/gallery/PDPImages';

const SIDES = 40;
const RULE = { height: 1, left: 0 };

/** The skeleton of a product page. */
export function PDPGhost() {
  const width = useScreenDimensions().screenWidth - SIDES;
  return (
    <>
      <PDPImages disabled favorited={false} handleAddToWishlist={() => {}} />
      <View style={{ padding: 20, paddingTop: 32 }}>
        <Skeleton
          bars={[
            { height: 18, width: 195 },
            { height: 15, top: 30, width: 195 },
            { ...RULE, top: 74, width },
            { height: 15, top: 93, width: 195 },
            { ...RULE, top: 126, width },
            { height: 15, top: 145, width },
            { ...RULE, top: 178, width },
          ]}
        />
      </View>
    </>
  );
}
