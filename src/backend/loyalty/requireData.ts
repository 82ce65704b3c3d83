type Answer = { data: unknown };

const hasData = <A extends Answer>(answer: A): answer is A & { data: NonNullable<A['data']> } =>
  answer.data !== null && answer.data !== undefined;

/** An answer with gaps may lack the very thing that was asked for. That is no word on whether there is any. */
export async function requireData<A extends Answer>(pending: Promise<A>) {
  const answer = await pending;
  if (!hasData(answer)) throw new Error('The answer lacks what was asked for.');
  return answer;
}
