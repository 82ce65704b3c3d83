import { decodeArrayBufferResponse } from './decodeArrayBufferResponse';
import { getUserAgent } from './device';

test('the user agent names the web view and the app', async () => {
  expect(await getUserAgent()).toBe('Test Corla-App com.corla.app v1.0.0 (android/14)');
});

test('a response body is decoded as text, and parsed if it is a JSON object', () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const decode = (text: string) =>
    decodeArrayBufferResponse({ status: 200, data: new TextEncoder().encode(text).buffer });
  expect(decode('{"name":"靴"}')).toEqual({
    decodedData: { name: '靴' },
    updatedResponse: { status: 200, data: '{"name":"靴"}' },
  });
  expect(decodeArrayBufferResponse({ data: '{"name":"靴"}' }).decodedData).toEqual({ name: '靴' });
  expect(decode('[1]').decodedData).toBeUndefined();
  expect(decode('<html>').updatedResponse.data).toBe('<html>');
  consoleError.mockRestore();
});
