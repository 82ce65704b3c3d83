import { Skeleton } from '@framework/ui-kit/Skeleton/Skeleton';
import { View } from 'react-native';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { darkMode } from '@/theme/palettes';

const HEIGHT = 150;
const BOTTOM_MARGIN = 24;

/** The skeleton of the first page while it loads. It is dark, so that the header over it is readable. */
export function MagazineGhost() {
  const { bottomTabsHeight, screenHeight, screenWidth } = useScreenDimensions();
  const bars = [
    { height: 12, width: 120 },
    { height: 32, top: 28, width: screenWidth * 0.7 },
    { height: 32, top: 70, width: screenWidth * 0.5 },
    { height: 14, top: 120, width: screenWidth * 0.6 },
  ];
  return (
    <View
      style={{
        backgroundColor: darkMode.systemBackgroundPrimary,
        height: screenHeight,
        justifyContent: 'flex-end',
        paddingBottom: bottomTabsHeight + BOTTOM_MARGIN,
        paddingHorizontal: 20,
      }}
    >
      <Skeleton
        bars={bars.map((bar) => ({ ...bar, radius: 4 }))}
        color="#2e2e2e"
        height={HEIGHT}
        highlight="#3d3d3d"
      />
    </View>
  );
}
