/** The GraphQL fragments of all records from the loyalty back-end. */
export * from './activities';
export * from './basics';
export * from './customer';
export * from './drawingFragments';
export * from './moments';
export * from './offers';
export * from './orders';
export * from './products';
