import { PdfView } from '@platform/media/pdfView';
import { Video } from '@platform/media/video';
import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { customerOfferQuery } from '@/backend/loyalty/queries/offers';
import { Loading } from '@/components/ui/Loading';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ZoomableImage } from '@/components/ui/ZoomableImage';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { ScreenError } from '@/navigation/ScreenError';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { createStyles, useStyles } from '@/theme/styles';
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
  const { styles } = useStyles(stylesFactory);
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
  const { styles } = useStyles(stylesFactory);
  const { screenHeight } = useScreenDimensions();
  return (
    <View style={[styles.unavailable, { height: screenHeight - 264 }]}>
      <Text lineHeight={24} textAlign="center" type="georgia-md">
        {i18n.string(keys.id.content.unavailable)}
      </Text>
    </View>
  );
}

/** After this time the member can retry. The first attempt may still succeed. */
const TIMEOUT_MS = 30 * ONE_SECOND_IN_MS;

type Handlers = { onError: (error?: Error) => void; onLoad: () => void };

/** Covers a file's view until the file has loaded, and offers a retry after a failure. */
function FileLoader({ children }: { children: (handlers: Handlers) => ReactNode }) {
  const { styles } = useStyles(stylesFactory);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [attempts, setAttempts] = useState(1);
  const isLoading = state === 'loading';
  const onError = (error?: Error) => {
    if (error) logError(error);
    setState('failed');
  };

  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setState('failed'), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isLoading]);

  const retry = () => {
    setState('loading');
    setAttempts(attempts + 1);
  };
  return (
    <View style={styles.fill}>
      <Fragment key={attempts}>{children({ onError, onLoad: () => setState('loaded') })}</Fragment>
      {state !== 'loaded' && (
        <View style={styles.overlay}>
          {isLoading ? (
            <Loading />
          ) : (
            <ScreenError message={i18n.string(keys.id.content.unavailable)} onRetry={retry} />
          )}
        </View>
      )}
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  fill: { flex: 1 },
  overlay: {
    ...StyleSheet.absoluteFill,
    backgroundColor: systemBackgroundPrimary,
    justifyContent: 'center',
  },
  unavailable: { justifyContent: 'center', paddingHorizontal: 40 },
}));
