type Insets = { top: number; right: number; bottom: number; left: number };

/** Extra touch area around a small control. */
export const hitSlop = (size = 10): Insets => ({ top: size, right: size, bottom: size, left: size });
