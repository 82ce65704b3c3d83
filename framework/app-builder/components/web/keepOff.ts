import { escapePattern } from '@framework/text/escapePattern';

/**
 * A script that does nothing on these hosts, nor on those under them, wherever its web view is led. Nobody knows the name of
 * the block that it stands in: a script that closes the block leaves a `break` outside, and so none of it runs anywhere.
 */
export function keepOff(hosts: readonly string[], script: string): string {
  const names = hosts.map(escapePattern).join('|');
  const block = `script_${Math.random().toString(36).slice(2)}`;
  return `if (!/(^|\\.)(${names})\\.?$/i.test(this.location.hostname)) ${block}: {
${script}
;break ${block};
}`;
}
