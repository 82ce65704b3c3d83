/**
 * Secrets, by service name; the default service applies when none is named. In the browser each value is
 * encrypted with a key that the page can use but not read out.
 */
export type SecureStorage = {
  keys(): Promise<string[]>;
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
};
