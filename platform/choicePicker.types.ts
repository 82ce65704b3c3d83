export type Choice = { label: string; value: string };

/** The system's own list of choices. It lies unseen over the field that it fills, and opens at a tap. */
export type ChoicePickerProps = {
  choices: readonly Choice[];
  selectedValue?: string;
  /** What the choice is for. */
  label?: string;
  onChoose: (value: string) => void;
  /** The list has come up, or the shopper is on the way to it by keyboard. */
  onOpen: () => void;
  onClose: () => void;
};
