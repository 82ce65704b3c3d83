import { deleteCacheFile, readCacheFile, writeCacheFile } from './cacheFiles';

test('stores strings under their exact paths, and creates the folders', async () => {
  const paths = ['a/b/pic.jpg?w=200', 'a/b/pic.jpg?w=400', 'a/%2e%2e/b/100%#1.png'];
  for (const path of paths) await writeCacheFile(path, `old ${path}`);
  for (const path of paths) await writeCacheFile(path, `new ${path}`);
  await expect(Promise.all(paths.map(readCacheFile))).resolves.toEqual(paths.map((path) => `new ${path}`));
  await deleteCacheFile('a/b/pic.jpg?w=200');
  await deleteCacheFile('a/b/pic.jpg?w=200');
  await expect(readCacheFile('a/b/pic.jpg?w=200')).resolves.toBeUndefined();
  await expect(writeCacheFile('a/b', 'a folder')).rejects.toThrow();
});
