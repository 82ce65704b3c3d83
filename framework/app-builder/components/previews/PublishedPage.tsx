import { PageTree } from '@framework/app-builder/loader/PageTree';
import type { PageNode } from '@framework/app-builder/loader/readPage';
import { createPageStore, type PageSources, PageStoreContext } from '@framework/app-builder/store/pageStore';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** Renders a published page on its own, as it looks in a post. */
export function PublishedPage({ layout, sources }: { layout: PageNode; sources?: PageSources }) {
  const [store] = useState(() => createPageStore(sources));
  return (
    <SafeAreaProvider>
      <ScrollView style={{ backgroundColor: '#fff' }}>
        <PageStoreContext value={store}>
          <PageTree {...layout} />
        </PageStoreContext>
      </ScrollView>
    </SafeAreaProvider>
  );
}
