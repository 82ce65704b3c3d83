let userAgent: string | undefined;

export function setUserAgent(newUserAgent: string): void {
  if (userAgent === undefined) {
    const open = XMLHttpRequest.prototype.open;
    XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...args: unknown[]) {
      Reflect.apply(open, this, args);
      if (userAgent) this.setRequestHeader('User-Agent', userAgent);
    };
  }
  userAgent = newUserAgent;
}
