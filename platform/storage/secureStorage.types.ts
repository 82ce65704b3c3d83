/**
 * The secrets of one service, such as the storefront. In a browser each value is encrypted with a key that the page can
 * use but not read.
 */
export type SecureStorage = {
  keys(): Promise<string[]>;
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
};
