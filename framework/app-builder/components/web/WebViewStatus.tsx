import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

const Status = ({ children }: PropsWithChildren) => <View style={styles.page}>{children}</View>;

/** Replaces a web page while it loads. */
export const WebViewLoading = () => (
  <Status>
    <Text style={styles.text}>Loading...</Text>
  </Status>
);

type ErrorProps = {
  /** The error message to display. */
  reason?: string;
  retry?: () => void;
};

/** Replaces a web page that can't be loaded. */
export const WebViewError = ({ reason = 'Please try again later.', retry }: ErrorProps) => (
  <Status>
    <Text style={[styles.text, styles.title]}>Error loading content</Text>
    <Text style={styles.text}>{reason}</Text>
    {retry && (
      <Pressable accessibilityRole="button" onPress={retry} style={styles.retry}>
        <Text style={[styles.text, styles.link]}>Try again</Text>
      </Pressable>
    )}
  </Status>
);

/** The error without a retry button, for pages that fail in their web view. */
export const WebViewFailure = () => <WebViewError />;

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    backgroundColor: '#fff',
    height: '100%',
    justifyContent: 'center',
    padding: 12,
    width: '100%',
  },
  link: { textDecorationLine: 'underline' },
  retry: { justifyContent: 'center', minHeight: 44, minWidth: 44 },
  text: { lineHeight: 20, textAlign: 'center' },
  title: { fontWeight: '500', marginBottom: 12 },
});
