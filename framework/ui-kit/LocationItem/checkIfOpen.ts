/** Times of the day as one number: 9:30 in the evening is 2130. */
const toNumber = (hour: number, minute: number): number => hour * 100 + minute;

/** A time that does not say "AM" is one of the afternoon; "21:00" says so itself. */
export function normalizedHourString(text: string): number {
  const digits = text.match(text.includes(':') ? /(\d+):(\d+)/ : /(\d+)/) ?? [];
  const [, hour = 0, minute = 0] = digits.map(Number);
  if (text.includes('AM')) return toNumber(hour % 12, minute);
  return toNumber(hour < 12 ? hour + 12 : hour, minute);
}

/** Both ends count. A store may close after midnight. */
export function checkIfOpen(date: Date, open: string, close: string): boolean {
  const now = toNumber(date.getHours(), date.getMinutes());
  const [from, to] = [normalizedHourString(open), normalizedHourString(close)];
  return to < from ? now >= from || now <= to : now >= from && now <= to;
}
