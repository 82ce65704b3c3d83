import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import type { DynamicData } from '@framework/engagement/service/TarvikService';
import { View } from 'react-native';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & {
  /** What texts of the feed are filled with, as it was when the page was loaded. */
  localDynamicData?: DynamicData;
  localDynamicDataKeys?: readonly string[];
};

const TAGS = ['LocalDynamicDataZone'];

/** Lets the parts inside read some of the feed's dynamic data. A key that has no value stands for itself. */
function BaseLocalDynamicDataZone({
  children,
  localDynamicData = {},
  localDynamicDataKeys = [],
  ...view
}: Props) {
  const getValue = (key: string) => (Object.hasOwn(localDynamicData, key) ? localDynamicData[key] : key);
  const value = Object.fromEntries(localDynamicDataKeys.map((key) => [key, getValue(key)]));
  return (
    <View {...view}>
      <SelectiveContextProvider tags={TAGS} value={value}>
        {children}
      </SelectiveContextProvider>
    </View>
  );
}

export const LocalDynamicDataZone = bindComponent(BaseLocalDynamicDataZone, {});
