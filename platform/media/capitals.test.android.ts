const inTurkish = ['az', 'tr'];

test.each([
  ['tr', 'SIGN IN'],
  ['en', 'Sign in'],
])('the text in capitals is right on a phone in "%s"', (language, expected) => {
  const write = jest.spyOn(String.prototype, 'toLocaleUpperCase').mockImplementation(function (this: string) {
    return inTurkish.includes(language) ? this.replace('i', 'İ') : this.toUpperCase();
  });
  jest.isolateModules(() => {
    const { writeCapitals }: typeof import('./capitals') = require('./capitals');
    expect(writeCapitals('Sign in', [{ textTransform: 'uppercase' }])).toBe(expected);
    expect(writeCapitals('Sign in', undefined)).toBe('Sign in');
  });
  write.mockRestore();
});
