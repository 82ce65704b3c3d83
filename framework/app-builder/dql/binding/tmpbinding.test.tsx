jest.mock(
  '../pipes/registry',
  () => ({
    runPipe: () => {
      throw new Error('x');
    },
  }),
  { virtual: true },
);
jest.mock(
  '../pipes/outputToString',
  () => ({
    outputToString: (v: unknown) => (v == null ? '' : typeof v === 'object' ? JSON.stringify(v) : String(v)),
  }),
  { virtual: true },
);
require('./binding.test');
