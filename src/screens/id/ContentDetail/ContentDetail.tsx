import { PdfView } from '@platform/media/pdfView';
import { Video } from '@platform/media/video';
import { StyleSheet, View } from 'react-native';
import { customerOfferQuery } from '@/backend/loyalty/queries/offers';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { ZoomableImage } from '@/components/ui/ZoomableImage';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { FileLoader } from './FileLoader';
import { getFileKind } from './getFileKind';

/** A member's exclusive content: an image, video, document or web page. */
export default function ContentDetail({ params: { offerId } }: { params: { offerId: string } }) {
  const content = useDefinedQuery(customerOfferQuery(OFFER_TYPE.ExclusiveContent, offerId), {
    select: (response) => response?.customerOffer ?? null,
  });
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <QueryContent query={content}>{(offer) => <Viewer content={offer} />}</QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}

/** Renders a file with the viewer for its type. */
function Viewer({ content }: { content: CustomerOffer }) {
  const url = content.offer?.__typename === 'ExclusiveContent' && content.offer.assetUrl;
  if (!url) return <ContentUnavailable />;
  switch (getFileKind(url)) {
    case 'image':
      return (
        <FileLoader>{(handlers) => <ZoomableImage {...handlers} style={styles.fill} uri={url} />}</FileLoader>
      );
    case 'video':
      return (
        <FileLoader>
          {({ onError, onLoad }) => (
            <Video
              hasControls
              onError={onError}
              // A video can report progress before it has loaded, but then without a duration.
              onProgress={({ duration }) => duration > 0 && onLoad()}
              source={{ uri: url }}
              style={styles.fill}
            />
          )}
        </FileLoader>
      );
    case 'pdf':
      return <FileLoader>{(handlers) => <PdfView {...handlers} url={url} style={styles.fill} />}</FileLoader>;
    default:
      return <AppWebView url={url} />;
  }
}

function ContentUnavailable() {
  const { screenHeight } = useScreenDimensions();
  return (
    <View style={[styles.unavailable, { height: screenHeight - 264 }]}>
      <Text lineHeight={24} textAlign="center" type="georgia-md">
        {i18n.string(keys.id.content.unavailable)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  unavailable: { justifyContent: 'center', paddingHorizontal: 40 },
});
