const BLANKS = /\s*/y;

/** A place in a text that is being read. It only moves forward; what can't be read there is thrown. */
export class Cursor {
  private position = 0;

  constructor(private readonly text: string) {}

  isAtEnd(): boolean {
    return this.position >= this.text.length;
  }

  /** Goes behind a symbol, if it is next. */
  skip(symbol: string): boolean {
    const isNext = this.text.startsWith(symbol, this.position);
    if (isNext) this.position += symbol.length;
    return isNext;
  }

  skipBlanks(): void {
    this.match(BLANKS);
  }

  /** As `skip`, with blanks before the symbol. */
  skipSpaced(symbol: string): boolean {
    this.skipBlanks();
    return this.skip(symbol);
  }

  /** Goes behind what a sticky pattern finds here. */
  match(pattern: RegExp): RegExpExecArray | null {
    pattern.lastIndex = this.position;
    const found = pattern.exec(this.text);
    if (found) this.position = pattern.lastIndex;
    return found;
  }

  /** What stands before the next such symbol. Goes behind the symbol. */
  takeUntil(symbol: string): string {
    const end = this.text.indexOf(symbol, this.position);
    if (end < 0) this.miss(symbol);
    const taken = this.text.slice(this.position, end);
    this.position = end + symbol.length;
    return taken;
  }

  /** What stands before the next group, or all the rest. */
  takeText(): string {
    const { position, text } = this;
    let end = text.indexOf('{{', position);
    // Of many braces in a row, the last two open the group.
    while (end >= 0 && text[end + 2] === '{') end += 1;
    this.position = end < 0 ? text.length : end;
    return text.slice(position, this.position);
  }

  miss(expected: string): never {
    throw new Error(`Expected ${expected} at position ${this.position}`);
  }
}
