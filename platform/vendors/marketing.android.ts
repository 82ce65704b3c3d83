import type { MarketingEvent, MarketingProfile } from './marketing.types';

const loadSdk = () => import('klaviyo-react-native-sdk');

export async function startMarketing(siteId: string): Promise<void> {
  (await loadSdk()).Klaviyo.initialize(siteId);
}

export async function allowForms(sessionSeconds: number): Promise<void> {
  (await loadSdk()).Klaviyo.registerForInAppForms({ sessionTimeoutDuration: sessionSeconds });
}

export async function setProfile(profile: MarketingProfile): Promise<void> {
  (await loadSdk()).Klaviyo.setProfile(profile);
}

export async function resetProfile(): Promise<void> {
  (await loadSdk()).Klaviyo.resetProfile();
}

export async function setPushToken(token: string): Promise<void> {
  (await loadSdk()).Klaviyo.setPushToken(token);
}

export async function createEvent({ name, ...details }: MarketingEvent): Promise<void> {
  const { EventName, Klaviyo } = await loadSdk();
  // The service has constants for events that every shop has.
  const standardNames = new Map([
    ['Added to Cart', EventName.ADDED_TO_CART_METRIC],
    ['Started Checkout', EventName.STARTED_CHECKOUT_METRIC],
    ['Viewed Product', EventName.VIEWED_PRODUCT_METRIC],
  ]);
  Klaviyo.createEvent({ name: standardNames.get(name) ?? name, ...details });
}
