import { KNOWN_PASSWORD } from '@services/seed/customers';
import { connectServices } from '@services/testing/connectServices';
import { connectStorefront } from '@services/testing/connectStorefront';

const services = connectServices();

async function sendQuery(query: string, session?: string) {
  const { domain, networkClient } = connectStorefront(
    { ...services, session: session ?? services.session },
    'US',
  );
  return (await networkClient.post(domain, { query })).data.data;
}

const signIn = async (email: string, password = KNOWN_PASSWORD, session?: string) => {
  const { customerAccessTokenCreate } = await sendQuery(
    `mutation { customerAccessTokenCreate(input: { email: "${email}", password: "${password}" }) {
      customerAccessToken { accessToken }
    } }`,
    session,
  );
  return customerAccessTokenCreate.customerAccessToken?.accessToken;
};

test('each session has its own customers', async () => {
  const create = `mutation { customerCreate(input: { email: "mia@corla.test", password: "a word" }) {
    customer { email }
    customerUserErrors { code }
  } }`;
  expect((await sendQuery(create)).customerCreate.customer).toEqual({ email: 'mia@corla.test' });
  expect((await sendQuery(create)).customerCreate.customerUserErrors).toEqual([{ code: 'TAKEN' }]);
  expect(await signIn('mia@corla.test', 'a word', 'other')).toBeUndefined();
  expect((await sendQuery(create, 'other')).customerCreate.customerUserErrors).toEqual([]);
});

test('an address or an order can only be read with its complete id, which contains a secret', async () => {
  const token = await signIn('june@corla.test');
  const { customer } = await sendQuery(`{ customer(customerAccessToken: "${token}") {
    defaultAddress { id }
    orders(first: 1, reverse: true) { nodes { id orderNumber } }
  } }`);
  const node = async (id: string) => (await sendQuery(`{ node(id: "${id}") { __typename } }`)).node;
  const ids = [customer.defaultAddress.id, customer.orders.nodes[0].id];
  expect(await Promise.all(ids.map(node))).toEqual([
    { __typename: 'MailingAddress' },
    { __typename: 'Order' },
  ]);
  expect(await Promise.all(ids.map((id) => node(id.slice(0, -3))))).toEqual([null, null]);
  expect(await Promise.all(ids.map((id) => node(id.split('?')[0])))).toEqual([null, null]);
});
