export { Button } from './Button';
export { CodeBlock } from './CodeBlock';
export { DataView } from './DataView';
export { Text } from './Text';
export { TextIcon } from './TextIcon';
