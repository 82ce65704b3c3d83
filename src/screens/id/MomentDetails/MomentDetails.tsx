import { StyleSheet } from 'react-native';
import { momentQuery } from '@/backend/loyalty/queries/moments';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { AboutSection } from '@/screens/id/AboutSection';
import { FULL_WIDTH_CARD_RATIO } from '@/screens/id/access/AccessLoyaltyLiveCard';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** A moment's image, story and gallery. */
export default function MomentDetails({ params }: { params: { momentId: string } }) {
  const query = useDefinedQuery(momentQuery(params.momentId));
  return (
    <MemberPage onRefresh={query.refetch} title={query.data?.title ?? undefined}>
      <QueryContent query={query}>
        {(moment) => (
          <>
            <MediaComponent style={styles.image} url={moment.imageUrl ?? undefined} />
            <AboutSection
              // A single text may contain several URLs.
              gallery={moment.galleryImagesUrls?.flatMap((text) => text.split(/\s+/)) ?? null}
              text={moment.description}
              title={i18n.string(keys.id_v2.loyalty.moments.aboutMoment)}
            />
          </>
        )}
      </QueryContent>
    </MemberPage>
  );
}

const styles = StyleSheet.create({
  image: { aspectRatio: FULL_WIDTH_CARD_RATIO, width: '100%' },
});
