/**
 * Props for a view that exists but is not visible. Screen readers and the Tab key skip it. Only browsers know `inert`.
 */
export const OUT_OF_REACH = { 'aria-hidden': true, inert: true };
