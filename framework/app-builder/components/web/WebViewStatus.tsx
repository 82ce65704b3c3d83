import { Text } from '@platform/media/text';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

const Status = ({ children }: PropsWithChildren) => <View style={styles.page}>{children}</View>;

/** Stands in place of a web page while it loads. */
export const WebViewLoading = () => (
  <Status>
    <Text style={styles.text}>Loading...</Text>
  </Status>
);

/** Stands in place of a web page that can't be loaded. */
export const WebViewError = () => (
  <Status>
    <Text style={[styles.text, styles.title]}>Error loading content</Text>
    <Text style={styles.text}>Please try again later.</Text>
  </Status>
);

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    backgroundColor: '#fff',
    height: '100%',
    justifyContent: 'center',
    padding: 12,
    width: '100%',
  },
  text: { lineHeight: 20, textAlign: 'center' },
  title: { fontWeight: '500', marginBottom: 12 },
});
