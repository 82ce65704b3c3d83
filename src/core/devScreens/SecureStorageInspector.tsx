import { ValueView } from '@framework/env/devMenu/kit';
import { secureStorage } from '@platform/storage/secureStorage';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

/** Lists the keys in the secure storage's default service, never their values. */
export default function SecureStorageInspector() {
  const [content, setContent] = useState<unknown>('loading...');
  const load = () => secureStorage().keys().then(setContent).catch(logError);
  const clear = async () => {
    const storage = secureStorage();
    await Promise.all((await storage.keys()).map((key) => storage.remove(key)));
    void load();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads once, when the screen opens.
  useEffect(() => void load(), []);
  return (
    <ValueView
      title="Known Keys"
      content={content}
      actions={[{ label: 'Clear SensitiveInfo', onPress: () => void clear().catch(logError) }]}
    />
  );
}
