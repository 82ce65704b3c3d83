import { GraphQLError } from 'graphql';

/** Creates an error with a code, by which the app recognizes it. */
export const refuse = (code: string, message: string) => new GraphQLError(message, { extensions: { code } });

export const toResponseError = ({ message, path, extensions }: GraphQLError) => ({
  message,
  path,
  code: typeof extensions.code === 'string' ? extensions.code : 'GRAPHQL_ERROR',
});
