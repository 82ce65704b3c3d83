/** Whether each request has contained the cookies of the app's web views. */
export const sentCookies: boolean[] = [];

/** A request of React Native on a phone: it includes the web views' cookies by default. */
class PhoneRequest {
  withCredentials = true;
  onloadend = () => {};
  readyState = 4;
  status = 200;
  open() {}
  getAllResponseHeaders = () => '';
  send() {
    sentCookies.push(this.withCredentials);
    this.onloadend();
  }
}

Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });
