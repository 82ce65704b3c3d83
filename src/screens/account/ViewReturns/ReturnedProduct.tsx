import { StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Gap } from '@/components/ui/Gap';
import { LinkText } from '@/components/ui/LinkText';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { SHORT_DATE_FORMAT } from '@/core/dates/operations';
import { formatPrice, voskMoneyToCurrencyValue } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import { getWebPagePath } from '@/navigation/linking/webPagePath';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { Return, ReturnLineItem } from '@/records/loyalty/records.generated';

/** Fits the status page of a return, which is made for wide windows, to a phone's screen. */
const loopReturnJS = `document.addEventListener('DOMContentLoaded', () => {
  const meta = document.createElement('meta');
  meta.setAttribute('name', 'viewport');
  meta.setAttribute('content', 'width=100, initial-scale=1, maximum-scale=0.8, user-scalable=0');
  document.head.appendChild(meta);
});`;

const strings = keys.myOrderDetails.returns;

/** A return's heading, such as "#RMA-1 - Parcel Post - PP1US". The last part links to the carrier's page. */
function Heading({ entry, track }: { entry: Return; track?: () => void }) {
  const { carrier, number } = entry.trackingInfo ?? {};
  const parts = [entry.rmaNumber && `#${entry.rmaNumber}`, carrier].filter(Boolean).join(' - ');
  return (
    <LinkText
      linkTextStyle={styles.link}
      links={[parts && number ? `${parts} - ` : parts, { text: number ?? '', onLinkPress: track }]}
      textStyle={styles.heading}
    />
  );
}

/** Exchanges and refused returns are not refunded. */
const isRefunded = ({ closed, refundMethod }: Return): boolean => closed === true && refundMethod !== 'NONE';

/** The details of one returned product, or of a return without its products, as far as they are known. */
function Details({ entry, line }: { entry: Return; line?: ReturnLineItem }) {
  const { closed, dropOffDeadlineAt, initiatedAt, trackingInfo } = entry;
  const zone = useAppTimezone();
  const toDateParameter = (date: string) => ({ date: formatTime(date, zone, SHORT_DATE_FORMAT) ?? '' });
  const price = formatPrice(voskMoneyToCurrencyValue(line?.price));
  const details = [
    line?.product?.title,
    line?.sku && i18n.string(strings.sku, { sku: line.sku }),
    line?.returnCause && i18n.string(strings.reason, { reason: line.returnCause }),
    price && i18n.string(strings.price, { price }),
  ];
  return (
    <View style={styles.details}>
      {trackingInfo?.status && (
        <Text type="base-xs">
          {i18n.string(strings.status)}
          <Text fontWeight="bold" type="base-xs">
            {trackingInfo.status}
          </Text>
        </Text>
      )}
      {details.map(
        (detail) =>
          detail && (
            <Text key={detail} type="base-xs">
              {detail}
            </Text>
          ),
      )}
      {isRefunded(entry) && (
        <Text type="base-xs">
          {i18n.string(strings.refundStatus)}
          <Text fontWeight="bold" type="base-xs">
            {i18n.string(strings.refunded)}
          </Text>
        </Text>
      )}
      <Gap height={12} />
      {!closed && initiatedAt && (
        <Text type="base-xs">{i18n.string(strings.returnInitiationDate, toDateParameter(initiatedAt))}</Text>
      )}
      {!closed && dropOffDeadlineAt && (
        <Text type="base-xs">{i18n.string(strings.dropOffDeadline, toDateParameter(dropOffDeadlineAt))}</Text>
      )}
    </View>
  );
}

/** One product of a return, with the details of the return itself. The product may be unknown. */
export function ReturnedProduct({ entry, line }: { entry: Return; line?: ReturnLineItem }) {
  const { push } = useNavigator();
  const { returnStatusUrl, trackingInfo } = entry;
  const trackingUrl = trackingInfo?.url;
  const track = trackingUrl
    ? () => push(getWebPagePath(trackingUrl, i18n.string(keys.myOrderDetails.trackOrder)))
    : undefined;
  const openStatus = returnStatusUrl
    ? () => {
        const path = getWebPagePath(returnStatusUrl, i18n.string(strings.returnsStatus));
        push(path, { injectedJavaScriptBeforeContentLoaded: loopReturnJS });
      }
    : undefined;

  return (
    <View style={styles.product}>
      <Heading entry={entry} track={track} />
      <View style={styles.row}>
        <Details entry={entry} line={line} />
        <MediaComponent imageWidth={86} style={styles.image} url={line?.product?.image?.src ?? undefined} />
      </View>
      {isRefunded(entry) && (
        <Text fontWeight="bold" style={styles.note} type="base-xs">
          {i18n.string(strings.refundCompleted)}
        </Text>
      )}
      <Gap height={12} />
      {openStatus && (
        <CTAButton
          handleOnPress={openStatus}
          text={i18n.string(strings.viewReturnsStatusPage)}
          type="secondary"
        />
      )}
      {track && (
        <CTAButton
          handleOnPress={track}
          style={styles.second}
          text={i18n.string(strings.viewShippingTracking)}
          type="secondary"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  product: { paddingBottom: 20, paddingTop: 8 },
  heading: { fontWeight: 'bold' },
  link: { fontWeight: 'bold', textDecorationLine: 'underline' },
  row: { flexDirection: 'row', gap: 16, marginTop: 12 },
  details: { flex: 1, gap: 3 },
  image: { height: 86, width: 86 },
  note: { fontStyle: 'italic', marginTop: 20 },
  second: { marginTop: 4 },
});
