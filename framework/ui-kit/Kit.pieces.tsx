/// <reference types="expo/types/metro-require" />
import type { ComponentType } from 'react';
import { KitPage } from './pieces/KitPage';

/**
 * Shows all components of the kit on one page:
 * `npm run look -- framework/ui-kit/Kit.pieces.tsx kit.png --width 800 --height 20000`
 */
const pieces = require.context('.', true, /\/\w+\/\w+\.pieces\.tsx$/);

export default () => (
  <KitPage name="The kit">
    {pieces.keys().map((file) => {
      const { default: Component } = pieces<{ default: ComponentType }>(file);
      return <Component key={file} />;
    })}
  </KitPage>
);
