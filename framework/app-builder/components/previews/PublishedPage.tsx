import { createPageStore, type PageSources } from '@framework/app-builder/loader/createPageStore';
import type { PageNode } from '@framework/app-builder/loader/PageNode';
import { PageTree } from '@framework/app-builder/loader/PageTree';
import { StoreProvider } from '@framework/app-builder/store/hooks';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** Renders a published page on its own, as it looks in a post. */
export function PublishedPage({ layout, sources }: { layout: PageNode; sources?: PageSources }) {
  const [store] = useState(() => createPageStore(sources));
  return (
    <SafeAreaProvider>
      <ScrollView style={{ backgroundColor: '#fff' }}>
        <StoreProvider store={store}>
          <PageTree {...layout} />
        </StoreProvider>
      </ScrollView>
    </SafeAreaProvider>
  );
}
