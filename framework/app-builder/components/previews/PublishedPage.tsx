import { LayoutBuilder } from '@framework/app-builder/loader/LayoutBuilder';
import type { LayoutBuilderObject } from '@framework/app-builder/loader/LayoutBuilderObject';
import { PageStoreProvider } from '@framework/app-builder/loader/PageStoreProvider';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** Renders a published page on its own, as it looks in a post. */
export function PublishedPage({ layout }: { layout: LayoutBuilderObject }) {
  return (
    <SafeAreaProvider>
      <ScrollView style={{ backgroundColor: '#fff' }}>
        <PageStoreProvider>
          <LayoutBuilder {...layout} />
        </PageStoreProvider>
      </ScrollView>
    </SafeAreaProvider>
  );
}
