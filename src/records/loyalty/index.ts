/** Every record that the back-end is asked for, as the fragment that asks for it. */
export * from './activities';
export * from './basics';
export * from './customer';
export * from './drawingFragments';
export * from './moments';
export * from './offers';
export * from './orders';
export * from './products';
