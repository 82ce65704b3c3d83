import { isValidAppToken } from '@services/core/isValidAppToken';
import { withBrands } from '@services/customerAccount/accounts';
import type { RequestContext } from './context';
import { momentRows } from './data/moments.data';
import { offerRows } from './data/offers.data';
import { milesBetween, NEAR_MILES } from './distance';
import { enterDrawing, type Member } from './members';
import { customerNode } from './nodes/customer';
import { drawings, entryNode } from './nodes/drawing';
import { isNear, momentNode } from './nodes/moment';
import { offerNode } from './nodes/offer';
import { findProductById, productNode } from './nodes/product';
import { findStore, findStoreById } from './nodes/store';
import { refuse } from './refuse';

const now = () => new Date().toISOString();

type CustomerUpdate = {
  birthdate?: string | null;
  clothingLines?: readonly string[] | null;
  interests?: readonly string[] | null;
  loyaltyProgramEnrolled?: boolean | null;
  phoneNumber?: string | null;
  preferenceQuizzCompleted?: boolean | null;
  preferredApparelSize?: string | null;
  preferredBrands?: readonly string[] | null;
  preferredCategories?: readonly string[] | null;
  preferredPantsSize?: string | null;
  preferredShoesSize?: number | null;
  smsMarketingConsentState?: 'SUBSCRIBED' | 'UNSUBSCRIBED' | null;
  vendors?: readonly string[] | null;
};

function updateMember(member: Member, input: CustomerUpdate): void {
  Object.assign(member, {
    birthdate: input.birthdate?.slice(0, 10) ?? member.birthdate,
    clothingLines: input.clothingLines ?? member.clothingLines,
    interests: input.interests ?? member.interests,
    apparelSize: input.preferredApparelSize ?? member.apparelSize,
    brands: input.preferredBrands ?? member.brands,
    categories: input.preferredCategories ?? member.categories,
    pantsSize: input.preferredPantsSize ?? member.pantsSize,
    shoesSize: input.preferredShoesSize ?? member.shoesSize,
    vendors: input.vendors ?? member.vendors,
  } satisfies Partial<Member>);
  member.customer.tags = withBrands(member.customer.tags, member.vendors);
  // These two belong to the customer's account at the shop.
  if (input.phoneNumber !== undefined) member.customer.phone = input.phoneNumber ?? undefined;
  member.customer.smsState = input.smsMarketingConsentState ?? member.customer.smsState;
  if (input.loyaltyProgramEnrolled) member.enrolledAt ??= now();
  if (input.preferenceQuizzCompleted) member.quizTakenAt ??= now();
}

const notFound = () => refuse('RECORD_NOT_FOUND', 'Record Not Found');
const wrongLocation = () => refuse('LOCATION_INVALID', 'Location invalid');

/** The schema's mutations, for a signed-in customer. */
export function createMutations(context: RequestContext) {
  const { member, position, shop } = context;
  const customer = () => ({ customer: customerNode(context) });

  function assertNearStore(handle: string): void {
    const address = findStore(handle)?.address;
    if (!address || !position || milesBetween(position, address) > NEAR_MILES) throw wrongLocation();
  }
  function findProduct(id: string) {
    const product = findProductById(shop, id);
    if (!product) throw notFound();
    return product;
  }

  return {
    customerUpdate({ input }: { input: CustomerUpdate }) {
      updateMember(member, input);
      return customer();
    },
    mergeRequest({ input }: { input: { secondaryEmail: string } }) {
      if (member.merge) throw refuse('RECORD_INVALID', 'A request has been made before');
      member.merge = { mergedAccountEmail: input.secondaryEmail, status: 'REQUESTED' };
      return customer();
    },
    buddyCreate({ input }: { input: Member['buddies'][number] }) {
      if (!member.buddies.some(({ email }) => email === input.email)) member.buddies.push({ ...input });
      return customer();
    },
    buddyDestroy({ email }: { email: string }) {
      member.buddies = member.buddies.filter((buddy) => buddy.email !== email);
      return customer();
    },

    customerOfferRedemption({ code }: { code: string }) {
      const offer = offerRows.find((row) => row.code === code.trim().toUpperCase());
      if (!offer?.code) throw notFound();
      if (offer.at) assertNearStore(offer.at);
      member.redeemed.set(offer.code, now());
      return { customerOffer: offerNode(context, offer) };
    },
    momentRedemption({ momentId }: { momentId: string }) {
      const moment = momentRows.find(({ id }) => id === momentId);
      if (!moment) throw notFound();
      if (!isNear(context, moment)) throw wrongLocation();
      if (!member.moments.has(moment.id)) {
        member.moments.set(moment.id, now());
        member.points += moment.points;
      }
      return { moment: momentNode(context, moment) };
    },

    wishlistAddProduct({ productId }: { productId: string }) {
      const product = findProduct(productId);
      if (!member.wishlist.includes(product)) member.wishlist.unshift(product);
      return { product: productNode(context, shop, product) };
    },
    wishlistRemoveProduct({ productId }: { productId: string }) {
      const product = findProduct(productId);
      member.wishlist = member.wishlist.filter((other) => other !== product);
      return { product: productNode(context, shop, product) };
    },

    drawingEntryInStoreCreate({
      input,
    }: {
      input: Record<'drawingId' | 'storeId' | 'token' | 'variantId', string>;
    }) {
      const drawing = drawings.find(({ id }) => id === input.drawingId);
      const store = findStoreById(input.storeId);
      if (!drawing || !store) throw notFound();
      if (!isValidAppToken(input.token)) throw refuse('TOKEN_INVALID', 'The app could not be verified');
      assertNearStore(store.handle);
      const { storeId, variantId } = input;
      const entry = enterDrawing(member, drawing.number, { storeId, variantId });
      if (!entry) throw refuse('RECORD_INVALID', 'Already entered');
      return { drawingEntry: entryNode(context, drawing, entry) };
    },
  };
}
