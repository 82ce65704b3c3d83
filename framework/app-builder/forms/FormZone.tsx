import { View } from 'react-native';
import type { CommonProps } from '../components/commonProps';
import { bindComponent } from '../dql/binding/bindComponent';
import { FormProvider } from './FormProvider';

const BaseFormZone = ({ children, nativeID: _, ...view }: CommonProps) => (
  <View {...view}>
    <FormProvider>{children}</FormProvider>
  </View>
);

/** A form. The values of all fields inside are submitted together. */
export const FormZone = bindComponent(BaseFormZone, {});
