import { cardImage, getUrl, stampImage } from '@services/seed/images';
import { formatAmount } from '@services/seed/prices';
import { money, type RequestContext } from '../context';
import { dateFromToday } from '../days';
import type { Member } from '../members';
import { type ConnectionArguments, toConnection } from '../toConnection';
import { findProductById, productNode } from './product';
import { tierNode } from './tier';

const STAMPS = 10;
const BUDDIES = 5;

const dollars = (amount: number) => ({ amount: formatAmount(amount * 100), currencyCode: 'USD' });

const punchCard = ({ customer, stamps }: Member) => ({
  backgroundCardUrl: getUrl(cardImage(customer.tier)),
  currentStampsCount: stamps,
  logoUrl: getUrl(stampImage('filled')),
  punches: Array.from({ length: STAMPS }, (_, index) => ({
    stampUrl: getUrl(stampImage(index < stamps ? 'filled' : 'empty')),
  })),
  requiredStampsCountForCompletion: STAMPS,
});

const featureNode = ({ feature, scope }: Member['features'][number]) => ({
  feature,
  scope,
  configuration:
    feature === 'BUDDY' ? { maximum_buddies: BUDDIES, end_date: dateFromToday(24).slice(0, 10) } : {},
});

function quarterlyDiscount(context: RequestContext) {
  const { allowance } = context.member;
  if (!allowance) return null;
  const [spentAmount, totalAmount] = allowance;
  return {
    currentAmount: dollars(spentAmount),
    maximumAmount: dollars(totalAmount),
    convertedCurrentAmount: money(context, spentAmount),
    convertedMaximumAmount: money(context, totalAmount),
  };
}

type WishlistArguments = ConnectionArguments & { productIds?: readonly string[] | null };

export function customerNode(context: RequestContext) {
  const { member, shop } = context;
  const { customer, merge } = member;
  return {
    id: member.id,
    activeGiftCard: member.stamps === STAMPS ? { gan: `7783 3200 ${member.id}` } : null,
    activePunchCard: punchCard(member),
    birthdate: member.birthdate,
    buddies: { nodes: member.buddies },
    canSubmitMergeRequest: !merge,
    clothingLines: member.clothingLines,
    email: customer.email,
    firstName: customer.firstName,
    interests: member.interests,
    lastName: customer.lastName,
    loyaltyProgramEnrolledAt: member.enrolledAt,
    mergeRequests: {
      totalCount: merge ? 1 : 0,
      edges: merge ? [{ cursor: 'MQ', node: merge }] : [],
    },
    preferenceQuizzCompletedAt: member.quizTakenAt,
    preferredApparelSize: member.apparelSize,
    preferredBrands: member.brands,
    preferredCategories: member.categories,
    preferredPantsSize: member.pantsSize,
    preferredShoesSize: member.shoesSize,
    quarterlyDiscount: quarterlyDiscount(context),
    specialFeatures: member.features.map(featureNode),
    tier: tierNode(customer.tier),
    totalLoyaltyPoints: member.points,
    totalPendingPoints: member.pending,
    vendors: member.vendors,
    wishlist({ productIds, ...page }: WishlistArguments) {
      const requestedProducts = productIds?.map((id) => findProductById(shop, id));
      const listed = member.wishlist.filter(
        (product) => !requestedProducts || requestedProducts.includes(product),
      );
      return toConnection(listed, (product) => productNode(context, shop, product), page);
    },
  };
}
