/** No style: Android lays out everything at once. */
export const laidOutLate = (_height: number): undefined => undefined;
