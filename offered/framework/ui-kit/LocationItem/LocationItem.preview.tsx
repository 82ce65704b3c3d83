import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { LocationItem, type LocationItemProps } from './LocationItem';
import { DistanceUnit } from './StoreLocation';

export default () => (
  <ComponentPreview name="LocationItem">
    <Stores />
  </ComponentPreview>
);

const everyDay = { open: '10:00 AM', close: '9:00 PM' };
const onPress = () => undefined;

const store = {
  address: { address1: '3130 20th Street', city: 'San Francisco' },
  buttonTitle: 'Choose This Store',
  distance: { unit: DistanceUnit.Mile, value: 2.5 },
  hours: [0, 1, 2, 3, 4, 5, 6].map((dayOfWeek) => ({ dayOfWeek, ...everyDay })),
  locationName: 'Corla Mission',
  onButtonPress: onPress,
  onNavButtonPress: onPress,
  onPhoneButtonPress: onPress,
  phone: '415-555-0132',
  storeImage: sampleImage(),
};

const ginza = {
  address: { address1: '中央区銀座 6-10-1 GINZA SIX 3階 エスカレーター横', city: '東京' },
  distance: { unit: DistanceUnit.Kilometer, value: 12.4 },
  locationName: 'Corla 銀座シックス',
};

const formats: [name: string, props: Partial<LocationItemProps>][] = [
  ['1: navigation button and phone number', {}],
  ['2: navigation button, phone number and bottom button', { hourFormat: '2' }],
  ['3: navigation and bottom button', { hourFormat: '3' }],
  ['4: call and bottom button', {}],
  ['5: call and navigation button', ginza],
  ['6: call, navigation and bottom button', { distanceFormat: 'full' }],
  ['7: image, navigation and call button', ginza],
  ['8: image, navigation, call and bottom button', {}],
  ['9: image, navigation and bottom button', {}],
  ['10: image, call and bottom button', {}],
  ['11: link, navigation and call button', { buttonTitle: 'Store Details' }],
];

function Stores() {
  const { mutedColor, textColor, palette } = useBackground();
  const renderIcon = (path: string) => ({
    uri: `data:image/svg+xml,${encodeURIComponent(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="${palette.primary}"
        stroke-width="1.5" stroke-linejoin="round"><path d="${path}"/></svg>`,
    )}`,
  });
  const styleProps = {
    buttonStyle: { backgroundColor: palette.primary },
    buttonTitleStyle: { color: palette.onPrimary },
    linkTitleStyle: { color: palette.primary },
    navIcon: renderIcon('M21 3 3 11l8 2 2 8z'),
    phoneIcon: renderIcon(
      'M6 3h3l2 5-2.5 1.5a11 11 0 0 0 6 6L16 13l5 2v3a3 3 0 0 1-3 3A15 15 0 0 1 3 6a3 3 0 0 1 3-3z',
    ),
    style: { paddingHorizontal: 0 },
    textStyle: { color: mutedColor },
    titleStyle: { color: textColor },
  };
  return formats.map(([name, props], index) => (
    <Sample key={name} name={name}>
      <LocationItem format={String(index + 1)} {...store} {...styleProps} {...props} />
    </Sample>
  ));
}
