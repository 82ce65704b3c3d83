/** For what is there but not seen: screen readers and a browser's Tab key pass it over. Only browsers know `inert`. */
export const OUT_OF_REACH = { 'aria-hidden': true, inert: true };
