import { StyleSheet, View } from 'react-native';
import { momentQuery } from '@/backend/loyalty/queries/moments';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { Moment } from '@/records/loyalty/records.generated';
import { FULL_WIDTH_CARD_RATIO } from '@/screens/id/access/AccessLoyaltyLiveCard';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { getValidUrls } from '@/screens/id/RelatedGallery/getValidUrls';
import { RelatedGallery } from '@/screens/id/RelatedGallery/RelatedGallery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** A single gallery text may contain several URLs. */
const getGallery = ({ galleryImagesUrls }: Moment): string[] =>
  getValidUrls((galleryImagesUrls ?? []).flatMap((text) => text.split(/\s+/)));

/** A moment's image, story and gallery. */
export default function MomentDetails({ params }: { params: { momentId: string } }) {
  const query = useDefinedQuery(momentQuery(params.momentId));
  return (
    <MemberPage onRefresh={query.refetch} title={query.data?.title ?? undefined}>
      <QueryContent query={query}>
        {(moment) => (
          <>
            <MediaComponent style={styles.image} url={moment.imageUrl ?? undefined} />
            <View style={styles.about}>
              <Text accessibilityRole="header" fontSize={19} lineHeight={27} type="georgia-xl">
                {i18n.string(keys.id_v2.loyalty.moments.aboutMoment)}
              </Text>
              <Text lineHeight={21} type="georgia-xs">
                {moment.description}
              </Text>
            </View>
            <RelatedGallery urls={getGallery(moment)} />
          </>
        )}
      </QueryContent>
    </MemberPage>
  );
}

const styles = StyleSheet.create({
  image: { aspectRatio: FULL_WIDTH_CARD_RATIO, width: '100%' },
  about: { gap: 16, marginHorizontal: 20, marginVertical: 40 },
});
