import { useEffect, useEffectEvent, useState } from 'react';

/** Holds a text back until the shopper pauses. If the field goes before that, so does the text. */
export function useDraft(send: (text: string) => void, pauseMs?: number) {
  const [draft, setDraft] = useState<string>();
  const deliver = () => {
    if (draft === undefined) return;
    send(draft);
    setDraft(undefined);
  };
  const deliverLater = useEffectEvent(deliver);
  useEffect(() => {
    if (draft === undefined) return;
    const timer = setTimeout(() => deliverLater(), pauseMs);
    return () => clearTimeout(timer);
  }, [draft, pauseMs]);
  return { draft, deliver, write: pauseMs ? setDraft : send };
}
