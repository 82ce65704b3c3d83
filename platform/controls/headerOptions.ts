import type { NativeStackHeaderBackProps } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

/** Returns options for the header in browsers: the app's own back button, and space for it beside the title. */
export const getHeaderOptions = (renderBack: () => ReactNode) => ({
  headerLeft: ({ canGoBack }: NativeStackHeaderBackProps) => canGoBack && renderBack(),
  headerTitleContainerStyle: { paddingHorizontal: 24 },
});
