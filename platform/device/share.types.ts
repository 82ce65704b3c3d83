export type ShareOptions = {
  url?: string;
  title?: string;
  /** The title of the share sheet, if it has one. */
  dialogTitle?: string;
};
