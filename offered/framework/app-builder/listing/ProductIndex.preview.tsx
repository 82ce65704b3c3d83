import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import type { ProductIndexProps } from '@offered/framework/app-builder/listing/ProductIndexProps';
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
    <ComponentPreview name="ProductIndex">
      <Sample name="Two columns, with full-screen modals for filters and sort options">
        <Listing defaultSortOption="Default" />
      </Sample>
      <Sample name="One column, with filters and sort options in one half-screen modal">
        <Listing
          filterType="drilldown"
          format="list"
          mergeSortToFilter
          modalType="half-screen"
          showDrilldownClose
        />
      </Sample>
      <Sample name="No results">
        <Listing productQuery={{ refinements: { color: ['none'] } }} />
      </Sample>
      <Sample name="Error">
        <Listing commerceDataSource={undefined} />
      </Sample>
      <Sample name="Loading">
        <ProductIndexGhost />
      </Sample>
    </ComponentPreview>
  </SafeAreaProvider>
);
