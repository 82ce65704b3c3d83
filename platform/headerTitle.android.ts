/** Android's header makes room by itself. */
export const titleRoom = {};
