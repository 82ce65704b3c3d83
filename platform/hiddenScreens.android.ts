/** Android takes hidden screens away by itself. */
export {};
