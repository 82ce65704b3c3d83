import { DeviceEventEmitter } from 'react-native';

export const openedCheckouts: string[] = [];

/** A fake of the commerce platform's checkout. Its events arrive as JSON, or without data. */
export const ShopifyCheckoutSheetKit = {
  addListener() {},
  removeListeners() {},
  getConstants: () => ({ version: '3' }),
  setConfig() {},
  dismiss: () => openedCheckouts.splice(0),
  present: (url: string) => openedCheckouts.push(url),
};

export const pressCheckoutLink = (link: string) => DeviceEventEmitter.emit('checkoutLink', link);
export const cancelCheckout = () => DeviceEventEmitter.emit('close', null);
export const completeCheckout = (event: object) =>
  DeviceEventEmitter.emit('completed', JSON.stringify(event));
export const failCheckout = (error: object) => DeviceEventEmitter.emit('error', JSON.stringify(error));
