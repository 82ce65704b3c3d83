/** What may go with a shared text. */
export type Sharing = {
  url?: string;
  title?: string;
  /** Of the sheet itself, where it has one. */
  dialogTitle?: string;
};
