import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { readStrings } from '@framework/guards/readers';
import { useContext } from 'react';
import { View } from 'react-native';
import type { CommonProps } from '../commonProps';
import { PageFeedContext } from '../pageFeed';

type Props = CommonProps & { localDynamicDataKeys?: readonly string[] };

const TAGS = ['LocalDynamicDataZone'];

/**
 * Lets its children read the given keys of the feed's dynamic data, the values for placeholders in its text. For a key
 * without a value, or one that pages may not read, they get the key itself.
 */
function BaseLocalDynamicDataZone({ children, localDynamicDataKeys = [], ...view }: Props) {
  const { dynamicData: data = {} } = useContext(PageFeedContext);
  const isReadableByPages = findShopForPages()?.isReadableByPages ?? (() => true);
  const getValue = (key: string) => (Object.hasOwn(data, key) && isReadableByPages(key) ? data[key] : key);
  const value = Object.fromEntries(localDynamicDataKeys.map((key) => [key, getValue(key)]));
  return (
    <View {...view}>
      <SelectiveContextProvider tags={TAGS} value={value}>
        {children}
      </SelectiveContextProvider>
    </View>
  );
}

export const LocalDynamicDataZone = bindComponent(BaseLocalDynamicDataZone, {
  localDynamicDataKeys: readStrings,
});
