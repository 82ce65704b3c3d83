import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

type Rendered = ReturnType<typeof screen.toJSON> | string;

function collect(rendered: Rendered): unknown[] {
  if (!rendered || typeof rendered === 'string') return [];
  if (Array.isArray(rendered)) return rendered.flatMap(collect);
  return [StyleSheet.flatten(rendered.props.style), ...(rendered.children ?? []).flatMap(collect)];
}

/** Returns the styles of all rendered elements, from the outermost to the innermost. */
export const getStyles = (): unknown[] => collect(screen.toJSON());
