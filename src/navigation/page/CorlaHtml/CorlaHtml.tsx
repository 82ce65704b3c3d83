import { env } from '@framework/env/env';
import { WebPageActionsContext } from '@framework/web-page/WebPageActions';
import { isWebUrl } from '@platform/network/isWebUrl';
import { memo, use } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { LinkText } from '@/components/ui/LinkText';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { useLocale } from '@/core/locale/useLocale';
import { toInternalUrl } from '@/navigation/deepLinks/linkParts';
import { getWebPagePath } from '@/navigation/linking/webPagePath';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { fonts } from '@/theme/fonts';
import { type Block, parseHtml, type Run } from './parseHtml';
import { repairHtml } from './repairHtml';

type StyleProps = { style: TextStyle };

/** Renders an HTML description from the shop with the app's text styles. Its links behave like those of web pages. */
export const CorlaHtml = memo(function CorlaHtml({
  bodyStyle,
  htmlString,
}: {
  bodyStyle: TextStyle;
  htmlString: string;
}) {
  const locale = useLocale();
  const siteUrl = locale ? env.corla.baseUrl[locale.region] : '';
  const blocks = parseHtml(repairHtml(htmlString), siteUrl);
  return blocks.length ? <Blocks blocks={blocks} style={bodyStyle} /> : null;
});

// The blocks of a description never change their order, so their indices can be their keys.

const Blocks = ({ blocks, style }: StyleProps & { blocks: readonly Block[] }) => (
  <View>
    {blocks.map((block, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: see above.
      <BlockView block={block} key={index} style={style} />
    ))}
  </View>
);

function BlockView({ block, style }: StyleProps & { block: Block }) {
  if (block.type === 'text') return <Paragraph runs={block.runs} style={style} />;
  if (block.type === 'image') return <Image url={block.url} />;
  if (block.type === 'row') {
    return (
      <View style={styles.row}>
        {block.cells.map((cell, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: see above.
          <View key={index} style={styles.rest}>
            <Blocks blocks={cell} style={style} />
          </View>
        ))}
      </View>
    );
  }
  return (
    <View style={styles.list}>
      {block.items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: see above.
        <View key={index} style={styles.row}>
          <Text style={style}>{block.isNumbered ? `${index + 1}.` : '•'}</Text>
          <View style={styles.rest}>
            <Blocks blocks={item} style={style} />
          </View>
        </View>
      ))}
    </View>
  );
}

/** An image with the width of the screen, minus its margins. */
const Image = ({ url }: { url: string }) => (
  <MediaComponent imageWidth={useScreenDimensions().screenWidth - 40} url={url} />
);

function Paragraph({ runs, style }: StyleProps & { runs: readonly Run[] }) {
  const { push } = useNavigator();
  const { findAppLink, openAppLink } = use(WebPageActionsContext);
  const open = (href: string) => {
    const link = findAppLink(href) ?? (isWebUrl(href) && toInternalUrl(getWebPagePath(href)));
    if (link) openAppLink(link);
    else push(href);
  };
  return (
    <LinkText
      links={runs.map(({ href, tags, text }) => ({
        onLinkPress: href ? () => open(href) : undefined,
        style: tags.length > 0 && [style, ...tags.map((tag) => tagStyles[tag])],
        text,
      }))}
      textStyle={style}
    />
  );
}

const bold: TextStyle = { fontFamily: fonts['secondary-bold'], fontWeight: '700' };
const italic: TextStyle = { fontStyle: 'italic' };
const underlined: TextStyle = { textDecorationLine: 'underline' };

const tagStyles: Readonly<Record<string, StyleProp<TextStyle>>> = {
  a: underlined,
  b: bold,
  em: italic,
  i: italic,
  s: { textDecorationLine: 'line-through' },
  strong: bold,
  u: underlined,
};

const styles = StyleSheet.create({
  list: { marginVertical: 12, rowGap: 4 },
  row: { columnGap: 8, flexDirection: 'row' },
  rest: { flex: 1 },
});
