import type { NativeStackHeaderBackProps } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

/** Options for the browser's header: the app's own way back, and a title that keeps clear of it. */
export const fitTopBar = (drawBack: () => ReactNode) => ({
  headerLeft: ({ canGoBack }: NativeStackHeaderBackProps) => canGoBack && drawBack(),
  headerTitleContainerStyle: { paddingHorizontal: 24 },
});
