import { StyleSheet } from 'react-native';

const DOT = 25;
const selectedFrame = { borderColor: 'black', borderWidth: 2, padding: 1 } as const;

/** Selected swatches are as large as the others, because their border reduces the content. */
export const style = StyleSheet.create({
  container: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap' },
  labelContainer: { flexDirection: 'row', marginBottom: 6 },
  labelTitle: { fontWeight: 'bold' },
  colorContainerItem: { borderRadius: DOT, height: DOT, margin: 5, width: DOT },
  selectedColorContainerItem: selectedFrame,
  colorItem: { borderRadius: DOT, flex: 1 },
  imageContainerItem: { margin: 3 },
  selectedImageContainerItem: selectedFrame,
  imageItem: { height: DOT, width: DOT },
  selectedImageItem: { height: 19, width: 19 },
  textContainerItem: {
    borderColor: '#666666',
    borderWidth: 1,
    margin: 3,
    paddingHorizontal: 8,
    paddingVertical: 5,
  },
  selectedTextContainerItem: {
    borderColor: 'black',
    borderWidth: 2,
    paddingHorizontal: 7,
    paddingVertical: 4,
  },
  textItem: { textAlign: 'center' },
  borderBox: { alignItems: 'center', flex: 1, justifyContent: 'center' },
});
