/** Writes a time of day as one number: 9:30 in the evening is 2130. */
const toNumber = (hour: number, minute: number): number => hour * 100 + minute;

/** Reads a time such as "9 AM", "9:30 PM" or "21:00". Without "AM", an hour below 12 is in the afternoon. */
export function normalizedHourString(text: string): number {
  const digits = text.match(text.includes(':') ? /(\d+):(\d+)/ : /(\d+)/) ?? [];
  const [, hour = 0, minute = 0] = digits.map(Number);
  if (text.includes('AM')) return toNumber(hour % 12, minute);
  return toNumber(hour < 12 ? hour + 12 : hour, minute);
}

/** Whether a store is open at a time, its closing minute included. It may close after midnight. */
export function checkIfOpen(date: Date, open: string, close: string): boolean {
  const now = toNumber(date.getHours(), date.getMinutes());
  const [from, to] = [normalizedHourString(open), normalizedHourString(close)];
  return to < from ? now >= from || now <= to : now >= from && now <= to;
}
