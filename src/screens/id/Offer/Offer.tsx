import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { linkedOfferQuery } from '@/backend/loyalty/queries/offers';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { useAction } from '@/navigation/page/useAction';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getOfferPath } from './getOfferPath';

/** One of the member's offers, opened by a link. */
export default function Offer({ params: { offerId } }: { params: { offerId: string } }) {
  const { pop } = useNavigator();
  const offer = useDefinedQuery(linkedOfferQuery(offerId), {
    select: (response) => response?.customerOffer ?? null,
  });
  const hasNothingToShow = offer.data && !offer.data.description;
  const leave = useEffectEvent(pop);
  useEffect(() => {
    if (hasNothingToShow) leave();
  }, [hasNothingToShow]);
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <QueryContent query={offer}>{(data) => <OfferContent offer={data} />}</QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}

const ACCESS_DELAY_MS = 5 * ONE_SECOND_IN_MS;

/** Waits until the shop has given the member access to an early-access collection, which takes a while. */
async function waitForAccess(): Promise<void> {
  await duringSession(delay(ACCESS_DELAY_MS));
  await customerTagsQuery().invalidate();
}

type Props = {
  offer: CustomerOffer;
  /** Called after the member has pressed the offer's button. */
  accept?: () => void;
};

/** An offer's image, title and description, with the button that opens it. */
function OfferContent({ accept, offer }: Props) {
  const { open } = useNavigator();
  const openOffer = useAction(
    'follow-offer',
    async () => {
      if (offer.offer?.__typename === 'EarlyAccess') await waitForAccess();
    },
    () => {
      accept?.();
      const path = getOfferPath(offer);
      if (path) open(path);
    },
  );

  if (!offer.description) return null;
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      {offer.imageUrl && <CorlaFastImage source={{ uri: offer.imageUrl }} style={styles.image} />}
      {offer.title && (
        <Text accessibilityRole="header" textAlign="center" type="georgia-3xl">
          {offer.title}
        </Text>
      )}
      <Text lineHeight={24} textAlign="center" type="georgia-md">
        {offer.description}
      </Text>
      <CTAButton
        {...openOffer}
        style={styles.button}
        text={offer.cta || i18n.string(keys.id.loyalty.offer.cta)}
      />
    </ScrollView>
  );
}

/** An offer that the member has just unlocked. */
export const OfferModal = makeModal(({ offer, resolve }: ModalControls & { offer: CustomerOffer }) => (
  <>
    <ModalHeader onClose={() => resolve()} />
    <OfferContent accept={() => resolve()} offer={offer} />
  </>
));

const IMAGE_SIZE = 240;

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 20, padding: 30 },
  image: { height: IMAGE_SIZE, width: IMAGE_SIZE },
  button: { alignSelf: 'stretch', marginTop: 12 },
});
