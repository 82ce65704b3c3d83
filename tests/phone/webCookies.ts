/** Whether each request has carried the cookies of the app's web views. */
export const sentCookies: boolean[] = [];

/** A request as the toolkit makes it on a phone: it sends the web views' cookies along unless it is told not to. */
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
