import { GraphQLError } from 'graphql';

/** Creates an error with a code, by which the app recognizes it. */
export const refuse = (code: string, message: string) => new GraphQLError(message, { extensions: { code } });
