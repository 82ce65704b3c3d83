import { componentTable } from './componentTable';
import { LayoutBuilder } from './LayoutBuilder';
import { makeRegisterUnknownComponent } from './makeRegisterUnknownComponent';

/** The names of all components that pages may contain. */
const names = `
  AccountAddressesZone AccountOrdersZone AccountPaymentMethodsZone AccountZone
  CartProvider CartZone
  BaseDecrementCartItemQuantityTrigger DecrementCartItemQuantityTrigger
  BaseIncrementCartItemQuantityTrigger IncrementCartItemQuantityTrigger
  BaseRemoveCartItemTrigger RemoveCartItemTrigger
  CategoryZone CategoryZoneV2
  BaseContentModelZoneV2 ContentModelZone ContentModelZoneV2
  EndpointZone ErrorBoundaryComponent
  FormZone RadioButtonComponent RadioGroupComponent SerializableTextInput
  ResetFormValueTrigger SetFormTouchedTrigger SetFormUntouchedTrigger SetFormValueTrigger SubmitFormTrigger
  SerializableRepeater
  LocalDynamicDataZone PortalOutlet
  BaseProductGroupsZone ProductGroupsZone ProductListZone ProductZone ProductZoneV2
  AddToCartTrigger DecrementQuantityTrigger IncrementQuantityTrigger SelectOptionTrigger
  ProductIndexZone ProductIndexZoneV2 ProductIndexTrigger RefinementTrigger SortTriggerV2
  FilterTrigger NextPageTrigger PreviousPageTrigger RemoveFilterTrigger SortTrigger
  ReviewsZone ReviewsZoneV2 SubmitReviewTrigger
  BackTrigger LinkOpacityTrigger LinkTrigger PopTrigger RoutingZone
  RefinementSearchTrigger SearchZone SortSearchTrigger SubmitSearchTrigger
  AddToBagTrigger AnchorTrigger ExternalActionTrigger MessagingPermissionsTrigger
  ModalRejectTrigger ModalResolveTrigger ModalTrigger SelectProductOptionTrigger
  AnimatedFlatList FrameComponent RootComponent
  SerializableAccordion SerializableBackgroundImage SerializableDivider SerializableImage
  SerializableProgressBar SerializableReviewIndicator SerializableSafeAreaView SerializableScrollView
  SerializableText SerializableToggleButton SerializableVideoBlock SerializableView
  SerializableWebView WebViewCheckout
  TabContainer TabTrigger TabView TabZone
`
  .trim()
  .split(/\s+/);

const toLayoutObject = (type: string, index: number) => ({ id: type, type, type_id: index + 1 });

test('each component that pages may contain is registered, with and without a version', () => {
  const register = jest.spyOn(LayoutBuilder, 'registerComponent');
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const types = names.flatMap((name) => [name, `${name}V22`, `${name}VNext`]);
  makeRegisterUnknownComponent({ id: 'page', type: 'page', childObjects: types.map(toLayoutObject) });
  const registered = new Map<string, unknown>(register.mock.calls);
  for (const name of names) {
    // "ProductZoneV2" on its own is a "ProductZone" of the second version.
    const found = [name, `${name}V22`, `${name}VNext`].map((type) => registered.get(type));
    const component = componentTable[name];
    expect([name, ...found]).toEqual([name, componentTable[name.replace(/V2$/, '')], component, component]);
    expect([name, component]).toEqual([name, expect.any(Function)]);
  }
  expect(warn.mock.calls).toEqual([
    ['BaseContentModelZoneV2 does not have a default export, failed to load.'],
  ]);
});
