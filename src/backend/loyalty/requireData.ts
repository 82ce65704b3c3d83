type Answer = { data: unknown };

const hasData = <A extends Answer>(answer: A): answer is A & { data: NonNullable<A['data']> } =>
  answer.data !== null && answer.data !== undefined;

/** Fails for an answer without data. Such an answer has a gap, and doesn't mean that there is no data. */
export async function requireData<A extends Answer>(pending: Promise<A>) {
  const answer = await pending;
  if (!hasData(answer)) throw new Error('The answer lacks what was asked for.');
  return answer;
}
