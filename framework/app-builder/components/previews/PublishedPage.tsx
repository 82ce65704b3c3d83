import { createPageStore, type PageSources } from '@framework/app-builder/loader/createPageStore';
import { LayoutBuilder } from '@framework/app-builder/loader/LayoutBuilder';
import type { LayoutBuilderObject } from '@framework/app-builder/loader/LayoutBuilderObject';
import { StoreProvider } from '@framework/app-builder/store/hooks';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** Renders a published page on its own, as it looks in a post. */
export function PublishedPage({ layout, sources }: { layout: LayoutBuilderObject; sources?: PageSources }) {
  const [store] = useState(() => createPageStore(sources));
  return (
    <SafeAreaProvider>
      <ScrollView style={{ backgroundColor: '#fff' }}>
        <StoreProvider store={store}>
          <LayoutBuilder {...layout} />
        </StoreProvider>
      </ScrollView>
    </SafeAreaProvider>
  );
}
