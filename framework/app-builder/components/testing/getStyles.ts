import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

type Drawn = ReturnType<typeof screen.toJSON> | string;

function collect(drawn: Drawn): unknown[] {
  if (!drawn || typeof drawn === 'string') return [];
  if (Array.isArray(drawn)) return drawn.flatMap(collect);
  return [StyleSheet.flatten(drawn.props.style), ...(drawn.children ?? []).flatMap(collect)];
}

/** The styles of all elements that are drawn, from the outside inwards. */
export const getStyles = (): unknown[] => collect(screen.toJSON());
