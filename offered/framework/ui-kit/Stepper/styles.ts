import { StyleSheet } from 'react-native';

const container = {
  alignItems: 'center',
  borderColor: '#333',
  borderWidth: 1,
  justifyContent: 'center',
  padding: 5,
} as const;

export const style = StyleSheet.create({
  buttonImage: { height: 25, resizeMode: 'contain', width: 25 },
  buttonIncreaseHorizontalLeft: { marginLeft: 5 },
  counterHorizontalCenter: { marginHorizontal: 10 },
  counterHorizontalLeft: { marginRight: 10 },
  counterVertical: { marginVertical: 10 },
  stepperHorizontalContainer: { ...container, flexDirection: 'row' },
  stepperVerticalContainer: { ...container, flexDirection: 'column' },
  buttonDisable: { borderRadius: 1, tintColor: '#df3c2b' },
});
