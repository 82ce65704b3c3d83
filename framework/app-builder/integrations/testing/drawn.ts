import { act, screen } from '@testing-library/react-native';

/** Waits until the answers that have arrived are drawn. */
export const answered = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));

/** The texts on show. */
export const getLines = () => screen.queryAllByText(/./).map(({ props }) => props.children);
