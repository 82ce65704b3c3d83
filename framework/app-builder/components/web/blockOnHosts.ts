import { escapePattern } from '@framework/text/escapePattern';

/**
 * Wraps a script so that it does nothing on the given hosts and their subdomains, wherever its web view navigates. The
 * script is inside a block with a random label. If the script closes the block itself, the `break` is outside of it.
 * That is a syntax error, so no part of the script ever runs.
 */
export function blockOnHosts(hosts: readonly string[], script: string): string {
  const names = hosts.map(escapePattern).join('|');
  const block = `script_${Math.random().toString(36).slice(2)}`;
  return `if (!/(^|\\.)(${names})\\.?$/i.test(this.location.hostname)) ${block}: {
${script}
;break ${block};
}`;
}
