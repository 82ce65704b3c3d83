import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Lies over the room of products that are on their way. */
export const ProductsLoading = () => (
  <View pointerEvents="none" style={styles.place}>
    <ActivityIndicator color="rgba(0, 0, 0, 0.5)" />
  </View>
);

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
