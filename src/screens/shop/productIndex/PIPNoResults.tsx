import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useLasting } from '@/core/utilities/useLasting';
import { i18n, keys } from '@/i18n/i18n';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { PIPDataContext } from './PIPDataContext';

/** The height that the tab bar, the title and the filters take. */
const REST = 240;
/** How long a screen reader may take to notice a region. */
const REGION_MS = 100;

/** The message on a page without products. */
export function PIPNoResults() {
  const { visibleHeight } = useScreenDimensions();
  const { keyword } = useRouteParams();
  const { productIndex } = use(PIPDataContext);
  // A screen reader tells only what comes into a region that is there already.
  const isRegionThere = useLasting(true, REGION_MS);
  return (
    <View accessibilityLiveRegion="polite" style={[styles.block, { height: visibleHeight - REST }]}>
      {isRegionThere &&
        (productIndex?.awaitsAccess ? (
          <Text lineHeight={24} textAlign="center" type="georgia-md">
            {i18n.string(keys.pip.accessComing)}
          </Text>
        ) : (
          <Text fontSize={20} textAlign="center">
            {keyword
              ? i18n.string(keys.pip.noResultsFor, { keyword: String(keyword) })
              : i18n.string(keys.pip.noResults)}
          </Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingHorizontal: 20, paddingTop: 40 } });
