import { Accordion } from '@framework/ui-kit/Accordion/Accordion';
import type { PropsWithChildren } from 'react';
import { Text } from '@/components/ui/Text/Text';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

type Props = PropsWithChildren<{
  title: string;
  /** Text content, whose line breaks may be escaped. Without it, `children` are rendered. */
  text?: string;
  startOpen?: boolean;
  hideBorder?: boolean;
}>;

export function DrawingAccordion({ children, hideBorder = false, startOpen = false, text, title }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Accordion
      arrowIconImage={assetsImages.arrowRight}
      arrowIconStyle={styles.arrow}
      arrowRange={ARROW_ROTATION}
      clipsOpenContent
      iconFormat="arrow"
      paddingHorizontal={0}
      state={startOpen ? 'open' : 'closed'}
      style={hideBorder ? styles.borderless : styles.bordered}
      title={
        <Text accessibilityRole="header" type="proxima-bold-2xs">
          {title}
        </Text>
      }
      titleTouchStyle={styles.title}
    >
      {text === undefined ? (
        children
      ) : (
        <Text parseEscapedNewlines style={styles.text}>
          {text}
        </Text>
      )}
    </Accordion>
  );
}

const ARROW_ROTATION: [string, string] = ['90deg', '0deg'];

const stylesFactory = createStyles(({ bordersSecondary, iconPrimary }) => ({
  // The rotated arrow is wider.
  arrow: { height: 14, marginRight: 3.5, width: 7 },
  borderless: { borderBottomWidth: 0 },
  bordered: { borderBottomColor: bordersSecondary, borderBottomWidth: 1 },
  title: { justifyContent: 'center', minHeight: 44 },
  text: {
    color: iconPrimary,
    fontFamily: fonts.primary,
    fontSize: 12,
    letterSpacing: 0.5,
    lineHeight: 20.88,
    paddingBottom: 10,
  },
}));
