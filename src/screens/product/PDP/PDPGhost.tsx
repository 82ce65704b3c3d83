import { View } from 'react-native';
import { Skeleton } from '@/components/ui/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { PDPImages } from '@/screens/product/gallery/PDPImages';
import { HeartOutline } from '@/screens/product/icons';

const HORIZONTAL_PADDING = 40;
const DIVIDER = { height: 1, left: 0 };
const HEART = { position: 'absolute', right: 20, top: 20 } as const;

/** The skeleton of a product page. */
export function PDPGhost() {
  const width = useScreenDimensions().screenWidth - HORIZONTAL_PADDING;
  return (
    <>
      <PDPImages>
        <HeartOutline height={16} style={HEART} width={16} />
      </PDPImages>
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
