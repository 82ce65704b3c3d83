import { defaultSortOptions } from '@framework/storefront-api/sorting';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { FilterModal } from './FilterModal';
import { SortByModal } from './SortByModal';
import { sampleFilters } from './sampleFilters';

const controls = { reject: () => {}, resolve: () => {} };

const Phone = ({ children }: PropsWithChildren) => (
  <View style={{ borderColor: '#999', borderWidth: 1, height: 640 }}>{children}</View>
);

export default () => (
  <ComponentPreview name="Modals of product lists on published pages">
    <Sample name="FilterModal">
      <Phone>
        <FilterModal
          {...controls}
          refinements={sampleFilters}
          selectedRefinements={{ color: ['red', 'ecru'] }}
        />
      </Phone>
    </Sample>
    <Sample name="SortByModal">
      <Phone>
        <SortByModal {...controls} selectedSortingOption="ID" sortingOptions={defaultSortOptions} />
      </Phone>
    </Sample>
    <Sample name="SortByModal, with radio buttons and an apply button">
      <Phone>
        <SortByModal {...controls} applyButton radioButton sortingOptions={defaultSortOptions} />
      </Phone>
    </Sample>
  </ComponentPreview>
);
