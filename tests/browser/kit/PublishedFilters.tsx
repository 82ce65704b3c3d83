import { FilterModal } from '@framework/app-builder/components/modals/FilterModal';
import { Button } from '@framework/ui-kit/Button';
import { View } from 'react-native';

const values = ['Red', 'Navy'].map((title) => ({ title, value: title }));

/** The filters of a published list, and a button, with long names. */
export default () => (
  <View style={{ height: 780, width: 360 }}>
    <Button color="#000" title="See all that is left in these colours" />
    <FilterModal
      refinements={[{ id: 'cut', title: 'Necklines, sleeves and other details of shirts', values }]}
      reject={() => {}}
      resolve={() => {}}
      selectedRefinements={{ cut: ['Navy'] }}
    />
  </View>
);
