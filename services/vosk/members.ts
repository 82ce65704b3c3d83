import { perSession, type Session } from '@services/core/testSessions';
import { type Account, findAccount } from '@services/customerAccount/accounts';
import type { Product } from '@services/seed/catalog';
import { findCollection } from '@services/seed/collections';
import type { Customer } from '@services/seed/customers';
import { type MemberRow, memberRows, newMember, type ProductReference } from './data/members.data';
import { dateFromToday } from './days';

export type Entry = {
  id: string;
  drawing: number;
  status: 'REGISTERED' | 'WON' | 'LOST' | 'COLLECTED';
  createdAt: string;
  storeId?: string;
  variantId?: string;
};

/** The loyalty back-end's record of a customer, which the customer can change. */
export type Member = Omit<MemberRow, 'entries' | 'moments' | 'wishlist' | 'buddies'> & {
  id: string;
  customer: Account;
  enrolledAt: string | null;
  quizTakenAt: string | null;
  categories: readonly string[];
  vendors: readonly string[];
  apparelSize: string | null;
  pantsSize: string | null;
  shoesSize: number | null;
  entries: Entry[];
  /** The times at which moments were checked into and codes redeemed. */
  moments: Map<string, string>;
  redeemed: Map<string, string>;
  wishlist: Product[];
  buddies: MemberRow['buddies'][number][];
};

/** Enters a member into a drawing. Returns undefined if they have entered it before. */
export function enterDrawing(
  { entries, id }: Member,
  drawing: number,
  choice: { storeId: string; variantId: string },
): Entry | undefined {
  if (entries.some((entry) => entry.drawing === drawing)) return undefined;
  const createdAt = new Date().toISOString();
  const entry: Entry = { id: `7${id}${drawing}`, drawing, status: 'REGISTERED', createdAt, ...choice };
  entries.push(entry);
  return entry;
}

export const findReferencedProduct = ([collection, index]: ProductReference): Product | undefined =>
  findCollection(collection)?.products[index];

/** Returns a customer's size, which the shop stores as a tag. */
const sizeIn = ({ tags }: Customer, kind: string): string | null =>
  tags.find((tag) => tag.startsWith(`preferred${kind}size:`))?.split(':')[1] ?? null;

function createMember(customer: Account): Member {
  const row = memberRows[customer.email] ?? newMember;
  const number = customer.id.slice(-4);
  return {
    ...row,
    id: `5${number}`,
    customer,
    enrolledAt: row === newMember ? null : dateFromToday(-row.enrolledDaysAgo),
    quizTakenAt: row.hasTakenQuiz ? dateFromToday(-row.enrolledDaysAgo, 11) : null,
    categories: [],
    vendors: row.brands,
    apparelSize: sizeIn(customer, 'apparel'),
    pantsSize: sizeIn(customer, 'pants'),
    shoesSize: Number(sizeIn(customer, 'shoes')) || null,
    entries: row.entries.map(([drawing, status], index) => ({
      id: `7${number}${index}`,
      drawing,
      status,
      createdAt: dateFromToday(-index * 9 - 1, 12),
    })),
    moments: new Map(row.moments.map(([id, daysAgo]) => [id, dateFromToday(-daysAgo, 15)])),
    redeemed: new Map(),
    wishlist: row.wishlist.flatMap((item) => findReferencedProduct(item) ?? []),
    buddies: [...row.buddies],
  };
}

/** Each test session has its own members, so that tests do not change each other's. */
const getMembers = perSession(() => new Map<string, Member>());

export function findMember(session: Session, customer: Customer): Member {
  const existing = getMembers(session).get(customer.id);
  if (existing) return existing;
  const member = createMember(findAccount(session, customer));
  const { olderFavorites = 0 } = session.values;
  const added = findCollection('everything')?.products.slice(0, olderFavorites) ?? [];
  member.wishlist = [...new Set([...member.wishlist, ...added])];
  getMembers(session).set(customer.id, member);
  return member;
}
