import { ActivityIndicator, StyleSheet, View } from 'react-native';

export const ProductsLoading = () => (
  <View style={styles.place}>
    <ActivityIndicator color="rgba(0, 0, 0, 0.5)" />
  </View>
);

const styles = StyleSheet.create({ place: { alignItems: 'center', flex: 1, justifyContent: 'center' } });
