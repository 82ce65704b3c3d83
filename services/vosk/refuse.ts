import { GraphQLError } from 'graphql';

/** Each of the back-end's faults bears a code, by which the app tells them apart. */
export const refuse = (code: string, message: string) => new GraphQLError(message, { extensions: { code } });

export const toFault = ({ message, path, extensions }: GraphQLError) => ({
  message,
  path,
  code: typeof extensions.code === 'string' ? extensions.code : 'GRAPHQL_ERROR',
});
