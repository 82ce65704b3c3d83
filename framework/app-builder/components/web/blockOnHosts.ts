import { escapePattern } from '@framework/text/escapePattern';

/**
 * Wraps a script so that it does nothing on the given hosts and their subdomains, wherever its web view is led. The
 * script stands in a block with a random name. A script that closes the block itself leaves the `break` outside. That
 * is an error of syntax, and so none of the script runs anywhere.
 */
export function blockOnHosts(hosts: readonly string[], script: string): string {
  const names = hosts.map(escapePattern).join('|');
  const block = `script_${Math.random().toString(36).slice(2)}`;
  return `if (!/(^|\\.)(${names})\\.?$/i.test(this.location.hostname)) ${block}: {
${script}
;break ${block};
}`;
}
