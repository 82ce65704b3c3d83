import type { Adapter, AdapterPayload } from 'oidc-provider';

type Entry = { payload: AdapterPayload; expiresAt: number };

/** A used refresh token can be used again for this long, because the response to its first use may have been lost. */
const GRACE_SECONDS = 30;

const now = () => Math.floor(Date.now() / 1000);

const isInGracePeriod = ({ kind, consumed }: AdapterPayload): boolean =>
  kind === 'RefreshToken' && typeof consumed === 'number' && consumed + GRACE_SECONDS > now();

/** The identity service's sessions, codes and tokens. They are stored in memory only. */
const entries = new Map<string, Entry>();

export class MemoryAdapter implements Adapter {
  constructor(private readonly model: string) {}

  async upsert(id: string, payload: AdapterPayload, expiresIn: number): Promise<void> {
    entries.set(this.keyOf(id), {
      payload,
      expiresAt: expiresIn ? Date.now() + expiresIn * 1000 : Number.POSITIVE_INFINITY,
    });
  }

  async find(id: string): Promise<AdapterPayload | undefined> {
    const entry = entries.get(this.keyOf(id));
    if (!entry || entry.expiresAt <= Date.now()) return undefined;
    return isInGracePeriod(entry.payload) ? { ...entry.payload, consumed: undefined } : entry.payload;
  }

  findByUid = async (uid: string) => this.findWhere((payload) => payload.uid === uid);

  findByUserCode = async (userCode: string) => this.findWhere((payload) => payload.userCode === userCode);

  async consume(id: string): Promise<void> {
    const entry = entries.get(this.keyOf(id));
    if (entry) entry.payload = { ...entry.payload, consumed: entry.payload.consumed ?? now() };
  }

  async destroy(id: string): Promise<void> {
    entries.delete(this.keyOf(id));
  }

  async revokeByGrantId(grantId: string): Promise<void> {
    // Keeps the entries of other models: an `Interaction` is an open login page, which belongs to the next customer.
    for (const [key, { payload }] of entries) {
      if (key.startsWith(`${this.model}/`) && payload.grantId === grantId) entries.delete(key);
    }
  }

  private keyOf = (id: string) => `${this.model}/${id}`;

  private findWhere(matches: (payload: AdapterPayload) => boolean): AdapterPayload | undefined {
    for (const [key, { payload, expiresAt }] of entries) {
      if (key.startsWith(`${this.model}/`) && expiresAt > Date.now() && matches(payload)) return payload;
    }
    return undefined;
  }
}
