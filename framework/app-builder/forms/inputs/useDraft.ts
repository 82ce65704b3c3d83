import { useEffect, useEffectEvent, useState } from 'react';

/** Texts that still wait for a pause. */
const waiting = new Set<() => void>();

/**
 * A press leaves the field as it is: what was typed goes into the form before the press does anything. Tells whether any text
 * was waiting.
 */
export function deliverDrafts(): boolean {
  const isLate = waiting.size > 0;
  for (const deliver of waiting) deliver();
  return isLate;
}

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
    const send = () => deliverLater();
    const timer = setTimeout(send, pauseMs);
    waiting.add(send);
    return () => {
      clearTimeout(timer);
      waiting.delete(send);
    };
  }, [draft, pauseMs]);
  return { draft, deliver, write: pauseMs ? setDraft : send };
}
