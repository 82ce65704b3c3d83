import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg';

type Props = { color: string };

const getSvgProps = (width: number, height: number) => ({
  fill: 'none',
  height,
  viewBox: `0 0 ${width} ${height}`,
  width,
});

const CarsInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(33, 11)}>
    <Path
      d="M1 8.6V6.2c0-.9.6-1.6 1.5-1.8l5.3-1L12 .9C12.5.6 13 .5 13.6.5h6.2c.8 0 1.5.3 2.1.8L24.8 4l5.1 1c1.3.2 2.1 1.1 2.1 2.3v1.3h-2.4a3.3 3.3 0 0 0-6.4 0H11a3.3 3.3 0 0 0-6.4 0ZM10.5 4h5.3V1.8h-2.3c-.3 0-.6.1-.9.3Zm6.6 0h5.7l-1.7-1.8a1.5 1.5 0 0 0-1.1-.4h-2.9Z"
      fill={color}
      fillRule="evenodd"
    />
    <Circle cx={7.8} cy={8.7} fill={color} r={2.2} />
    <Circle cx={26.4} cy={8.7} fill={color} r={2.2} />
  </Svg>
);

const CollectiblesInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(23, 29)}>
    <Circle cx={5} cy={4} fill={color} r={3.5} />
    <Circle cx={18} cy={4} fill={color} r={3.5} />
    <Circle cx={11.5} cy={8.5} fill={color} r={6.5} />
    <Path d="M5 16.5h13l1.5 7H16V29h-3.5v-4h-2v4H7v-5.5H3.5Z" fill={color} />
    <Path d="M4.3 16.8 0 21l2 2 3.8-3.5ZM18.7 16.8 23 21l-2 2-3.8-3.5Z" fill={color} />
  </Svg>
);

const EntertainmentInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(10, 21)}>
    <Rect fill={color} height={12} rx={2.8} width={5.6} x={2.2} />
    <Path
      d="M.3 7.5h1.2v2a3.5 3.5 0 0 0 7 0v-2h1.2v2c0 2.4-1.7 4.3-4 4.7v5.3H8V21H2v-1.5h2.3v-5.3c-2.3-.4-4-2.3-4-4.7Z"
      fill={color}
    />
  </Svg>
);

const FashionInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(18, 23)}>
    <Path
      d="m6 1-4.5 2L1 21.5h5.2L9 8l2.8 13.5H17L16.5 3 12 1 9 5Z"
      stroke={color}
      strokeLinejoin="round"
      strokeWidth={1.3}
    />
    <Path d="M6 1h6L9 5Z" fill={color} />
  </Svg>
);

const NibbetInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(14, 23)}>
    <Path d="M1.5 9.5h11L7 22.3Z" fill={color} stroke={color} strokeLinejoin="round" />
    <Path
      d="M1.2 8.2a2.6 2.6 0 0 1 1-4.4 5 5 0 0 1 9.6 0 2.6 2.6 0 0 1 1 4.4Z"
      stroke={color}
      strokeLinejoin="round"
      strokeWidth={1.2}
    />
  </Svg>
);

const FootwearInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(21, 10)}>
    <Path
      d="M.6.8C2 1.8 4 1.7 5.6.5L10 4.2c2 1.2 4.5 1.1 7 1.6 2 .4 3.2 1 3.3 1.7H.5C.2 5.3.2 3 .6.8Z"
      fill={color}
    />
    <Rect fill={color} height={1.3} rx={0.6} width={20} x={0.5} y={8.4} />
  </Svg>
);

const MusicInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(20, 21)}>
    <Path d="M6 3.2 19.5.5v4L8 6.8v10H6Z" fill={color} />
    <Path d="M17.5 4h2v10.5h-2Z" fill={color} />
    <Ellipse cx={4.4} cy={17.4} fill={color} rx={3.8} ry={3} />
    <Ellipse cx={15.9} cy={14.9} fill={color} rx={3.8} ry={3} />
  </Svg>
);

const SportsInterestIcon = ({ color }: Props) => (
  <Svg {...getSvgProps(22, 23)}>
    <G stroke={color} strokeWidth={1.3}>
      <Circle cx={11} cy={11.5} r={10} />
      <Path d="M11 1.5v20M1 11.5h20M4 4.4a10 10 0 0 1 0 14.2M18 4.4a10 10 0 0 0 0 14.2" />
    </G>
  </Svg>
);

/** The icons of interests, by the handles of the shop's metaobjects. */
export const interestIcons = {
  interest__cars: CarsInterestIcon,
  interest__collectibles: CollectiblesInterestIcon,
  interest__entertainment: EntertainmentInterestIcon,
  interest__fashion: FashionInterestIcon,
  interest__food_and_beverage: NibbetInterestIcon,
  interest__footwear: FootwearInterestIcon,
  interest__music: MusicInterestIcon,
  interest__sports: SportsInterestIcon,
};
