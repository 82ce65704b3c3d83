import { Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

/** The path scales with the given size. */
const LargeCaret = ({ color = '#BEBEBE', d, ...props }: Props & { d: string }) => (
  <Svg fill="none" {...props}>
    <Path d={d} stroke={color} strokeWidth={3} />
  </Svg>
);

const SmallCaret = ({ color = '#333', d, ...props }: Props & { d: string }) => (
  <Svg fill="none" height={6} viewBox="0 0 11 6" width={11} {...props}>
    <Path d={d} opacity={0.95} stroke={color} strokeMiterlimit={10} />
  </Svg>
);

const verticalCaretSize = { height: 24, viewBox: '0 0 40 23', width: 40 };

export const DownCaretIcon = (props: Props) => (
  <LargeCaret d="M38 2 20 20 2 2" {...verticalCaretSize} {...props} />
);

export const UpCaretIcon = (props: Props) => (
  <LargeCaret d="M2 21 20 3l18 18" {...verticalCaretSize} {...props} />
);

/** The arrow of back buttons. It is at the left edge of its box, so that it is aligned on all screens. */
export const LeftCaretIcon = (props: Props) => (
  <LargeCaret
    d="M21 38 3 20 21 2"
    height={40}
    preserveAspectRatio="xMinYMid"
    viewBox="0 0 23 40"
    width={23}
    {...props}
  />
);

export const RightCaretIcon = (props: Props) => (
  <LargeCaret d="m2 2 18 18L2 38" height={40} viewBox="0 0 23 40" width={23} {...props} />
);

export const UpCaretIcon2 = (props: Props) => <SmallCaret d="M.315 4.804 5.435.644l5.143 4.16" {...props} />;

export const DownCaretIcon2 = (props: Props) => <SmallCaret d="M.315.389l5.12 4.16L10.578.39" {...props} />;
