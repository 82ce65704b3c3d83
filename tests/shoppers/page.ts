import type { TestServices } from '@services/testing/connectServices';
import { createElement, type PropsWithChildren } from 'react';
import type { Outcome } from './memory';

/** The retailer's published pages, as a shopper uses them. */
export async function openPages(services: TestServices) {
  const { runHook } = await import('@tests/harness/runHook');

  /** Opens a page that has the bag. */
  async function openBag() {
    const { createPageSources } = await import('@/screens/discover/shopForPages/createPageSources');
    const { createPageStore, PageStoreContext, useInstance } = await import(
      '@framework/app-builder/store/pageStore'
    );
    const { useCartState } = await import('@framework/app-builder/integrations/createCartInstance');
    const value = createPageStore(createPageSources());
    return runHook(
      () => {
        const instance = useInstance('cart');
        const state = useCartState(instance);
        return instance && { ...instance, state };
      },
      ({ children }: PropsWithChildren) => createElement(PageStoreContext, { value }, children),
    );
  }
  const isSettled = ({ status }: { status: string }) => ['failure', 'success'].includes(status);

  return {
    /** Opens a page, and returns the function that presses its button to the checkout. */
    async openCheckoutPage() {
      const { ExplainedError } = await import('@/core/changes/ExplainedError');
      const page = await openBag();
      const shown = await page.until(Boolean);
      return async () => {
        shown?.prepareCheckout();
        const bag = await page.until((now) => now && isSettled(now.checkout));
        page.close();
        if (bag?.checkout.status !== 'success') throw new ExplainedError(String(bag?.checkout.failure));
        return bag.checkout.payload;
      };
    },
    /** Adds a product to the bag like a button on a page. */
    async buyOnPage(variantId: string, productId: string, quantity: number): Promise<Outcome> {
      const { NoResponseError } = await import('@/core/changes/NoResponseError');
      const { explainBagFailure } = await import('@/customer/cart/getCartOrThrow');
      const page = await openBag();
      await (await page.until(Boolean))?.addCartItem({ productId, quantity, variantId });
      const bag = await page.until((now) => now && isSettled(now.state));
      page.close();
      const { failure, status } = bag?.state ?? {};
      if (status === 'success') return 'done';
      if (failure === new NoResponseError().userMessage) return 'unknown';
      // Any other message is the shop's reason.
      return failure === explainBagFailure(undefined) ? 'failed' : 'refused';
    },
    async sendFeedback(message: string): Promise<Outcome> {
      const { env } = await import('@framework/env/env');
      const { bind } = await import('@framework/app-builder/testing/bind');
      const { FormProvider } = await import('@framework/app-builder/forms/FormProvider');
      const { useForm } = await import('@framework/app-builder/forms/form');
      const { useParseDqlRecord } = await import('@framework/app-builder/dql/binding/useParseDqlRecord');
      const { useEndpoint } = await import('@framework/app-builder/zones/endpoint/useEndpoint');
      const body = { message: bind('{{ $(Form).values.message }}') };
      const url = new URL('/feedback', env.appBuilder.baseURL).href;
      const page = runHook(
        () => ({
          form: useForm(),
          sending: useEndpoint({ body, method: 'POST', requestOn: 'submit', url }),
          typed: useParseDqlRecord(body)?.message,
        }),
        FormProvider,
      );
      (await page.until(Boolean)).form?.setValue('message', message);
      // Waits until the text is visible, as a shopper would.
      const { form } = await page.until(({ typed }) => typed === message);
      form?.submit();
      const { sending } = await page.until((now) =>
        ['failure', 'success'].includes(now.sending.loadingState),
      );
      page.close();
      // If the endpoint has not responded, it may still have received the message.
      return sending.loadingState === 'success' ? 'done' : 'unknown';
    },
    /** Returns the messages that the endpoint has received. */
    async readFeedback(): Promise<string[]> {
      const requests = (await services.getReceivedRequests()).filter(({ url }) => url.endsWith('/feedback'));
      return requests.map(({ body }) => new URLSearchParams(body).get('message') ?? '');
    },
  };
}
