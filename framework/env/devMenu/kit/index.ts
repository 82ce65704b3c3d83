export { Button } from './Button';
export { CodeBlock } from './CodeBlock';
export { DataView } from './DataView';
export { Text, textPresetStyles } from './Text';
export { TextIcon } from './TextIcon';
