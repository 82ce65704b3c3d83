import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type Look = readonly [answer: StyleProp<ViewStyle>, label: StyleProp<TextStyle>];

/**
 * The styles of the answer that was chosen, and of its label: the editors' own, or else those of the other answers in
 * colours that set it apart. These are the standard ones, or the editors' two colours exchanged.
 */
export function getChosenLook(own: Look, others: Look, standard: Look): Look {
  // Editors who clear a style leave an empty record.
  if (own.some((style) => Object.keys(style ?? {}).length > 0)) return own;
  const [answer, label] = others;
  const ground = StyleSheet.flatten(answer)?.backgroundColor;
  const ink = StyleSheet.flatten(label)?.color;
  const hasColours = ground && ink && ground !== 'transparent';
  const [colours, inkColour] = hasColours ? [{ backgroundColor: ink }, { color: ground }] : standard;
  return [
    [answer, colours],
    [label, inkColour],
  ];
}
