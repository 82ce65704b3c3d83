import type { ProductIndexProps } from '@framework/app-builder/components/listing/ProductIndexProps';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ProductIndex } from './ProductIndex';
import { ProductIndexGhost } from './ProductIndexGhost';
import { sampleSource } from './sampleListing';

const Listing = (props: ProductIndexProps) => (
  <View style={{ borderColor: '#999', borderWidth: 1, height: 640 }}>
    <ProductIndex commerceDataSource={sampleSource} {...props} />
  </View>
);

export default () => (
  <SafeAreaProvider>
    <KitPage name="ProductIndex">
      <Sample name="Two columns, and a window for each choice">
        <Listing defaultSortOption="Default" />
      </Sample>
      <Sample name="One column, and a sheet for both">
        <Listing
          filterType="drilldown"
          format="list"
          mergeSortToFilter
          modalType="half-screen"
          showDrilldownClose
        />
      </Sample>
      <Sample name="Nothing found">
        <Listing productQuery={{ refinements: { color: ['none'] } }} />
      </Sample>
      <Sample name="Not loaded">
        <Listing commerceDataSource={undefined} />
      </Sample>
      <Sample name="On its way">
        <ProductIndexGhost />
      </Sample>
    </KitPage>
  </SafeAreaProvider>
);
