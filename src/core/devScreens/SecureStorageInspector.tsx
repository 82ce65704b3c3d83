import { ValueView } from '@framework/env/devMenu/kit/ValueView';
import { secureStorage } from '@platform/storage/secureStorage';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

type Props = { service: string; suffix: string };

/** Lists the keys in a service of the secure storage, never their values. */
export default function SecureStorageInspector({ service, suffix }: Props) {
  const [content, setContent] = useState<unknown>('loading...');
  const storage = secureStorage(service || undefined);
  const load = () => storage.keys().then(setContent).catch(logError);
  const clear = async () => {
    await Promise.all((await storage.keys()).map((key) => storage.remove(key)));
    void load();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads again only for another service.
  useEffect(() => void load(), [service]);
  return (
    <ValueView
      title={`Known Keys${suffix}`}
      content={content}
      actions={[{ label: `Clear SensitiveInfo${suffix}`, onPress: () => void clear().catch(logError) }]}
    />
  );
}
