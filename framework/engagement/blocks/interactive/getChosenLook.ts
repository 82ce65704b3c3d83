/** The styles of the answer that was chosen, and of its label: the editors' own, or standard ones that set it apart. */
export const getChosenLook = <Answer, Label>(
  own: readonly [Answer, Label],
  standard: readonly [Answer, Label],
): readonly [Answer, Label] => (own.some(Boolean) ? own : standard);
