const WHITESPACE = /\s*/y;

/** A position in a text that is being parsed. It only moves forward, and throws an error if the text is invalid. */
export class Cursor {
  private position = 0;

  constructor(private readonly text: string) {}

  isAtEnd(): boolean {
    return this.position >= this.text.length;
  }

  /** Skips a symbol if it is next. */
  skip(symbol: string): boolean {
    const isNext = this.text.startsWith(symbol, this.position);
    if (isNext) this.position += symbol.length;
    return isNext;
  }

  skipWhitespace(): void {
    this.match(WHITESPACE);
  }

  /** Like `skip`, but also skips whitespace before the symbol. */
  skipSpaced(symbol: string): boolean {
    this.skipWhitespace();
    return this.skip(symbol);
  }

  /** Skips and returns the match of a sticky pattern at this position. */
  match(pattern: RegExp): RegExpExecArray | null {
    pattern.lastIndex = this.position;
    const result = pattern.exec(this.text);
    if (result) this.position = pattern.lastIndex;
    return result;
  }

  /** Returns the text before the next such symbol, and skips the symbol. */
  readUntil(symbol: string): string {
    const end = this.text.indexOf(symbol, this.position);
    if (end < 0) this.throwExpected(symbol);
    const taken = this.text.slice(this.position, end);
    this.position = end + symbol.length;
    return taken;
  }

  /** Returns the text before the next "{{" group, or all the rest. */
  readText(): string {
    const { position, text } = this;
    let end = text.indexOf('{{', position);
    // Of several braces in a row, the last two open the group.
    while (end >= 0 && text[end + 2] === '{') end += 1;
    this.position = end < 0 ? text.length : end;
    return text.slice(position, this.position);
  }

  throwExpected(expected: string): never {
    throw new Error(`Expected ${expected} at position ${this.position}`);
  }
}
