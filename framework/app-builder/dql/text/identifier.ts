/** A name that can stand in an expression without quotes. */
export const IDENTIFIER_REGEX_WHOLE_WORD = /^(?!(?:true|false|null|undefined)$)[A-Za-z_]\w*$/;
