import { StyleSheet } from 'react-native';

/* Styles for forms that other packages build with the kit. */

const outline = { borderColor: '#ccc', borderWidth: 1 };
const errorMessageText = { color: 'red' };
const button = { backgroundColor: '#555', height: 40, justifyContent: 'center', width: '100%' } as const;
const buttonText = { color: 'white', fontSize: 14, textAlign: 'center' } as const;

/** Fields below each other, with labels. */
export const FormFKStyles = StyleSheet.create({
  container: { marginHorizontal: 10 },
  inputContainer: { marginVertical: 5 },
  label: { marginBottom: 10 },
  textInput: { ...outline, height: 30 },
  errorMessageText,
  button: { ...button, marginVertical: 10 },
  buttonText,
});

/** Fields side by side, under a title. */
export const FormStyles = StyleSheet.create({
  container: {},
  title: { fontSize: 30, marginBottom: 30, textAlign: 'center' },
  innerContainer: { flexDirection: 'row' },
  textInput: { ...outline, flex: 1, fontSize: 14, height: 40 },
  errorMessageText,
  button: { ...button, marginBottom: 10 },
  buttonText,
});
