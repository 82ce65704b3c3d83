import type { View } from 'react-native';

/** The control that was pressed last, on a phone. */
export const lastPress: { control: View | null } = { control: null };
