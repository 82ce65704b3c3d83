import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** The spinner in place of products that are still loading. */
export const ProductsLoading = () => (
  <View pointerEvents="none" style={styles.container}>
    <ActivityIndicator color="rgba(0, 0, 0, 0.5)" />
  </View>
);

const styles = StyleSheet.create({ container: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
