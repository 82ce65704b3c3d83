import type { Adapter, AdapterPayload } from 'oidc-provider';

type Entry = { payload: AdapterPayload; expiresAt: number };

/** Where the identity service keeps sessions, codes and tokens: for as long as the process runs. */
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
    return entry && entry.expiresAt > Date.now() ? entry.payload : undefined;
  }

  findByUid = async (uid: string) => this.findWhere((payload) => payload.uid === uid);

  findByUserCode = async (userCode: string) => this.findWhere((payload) => payload.userCode === userCode);

  async consume(id: string): Promise<void> {
    const entry = entries.get(this.keyOf(id));
    if (entry) entry.payload = { ...entry.payload, consumed: Math.floor(Date.now() / 1000) };
  }

  async destroy(id: string): Promise<void> {
    entries.delete(this.keyOf(id));
  }

  async revokeByGrantId(grantId: string): Promise<void> {
    // Not the login page that is open: it belongs to the next customer.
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
