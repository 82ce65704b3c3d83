/// <reference types="expo/types/metro-require" />
import type { ComponentType } from 'react';
import { ComponentPreview } from './previews/ComponentPreview';

/**
 * Shows all components of the kit on one page:
 *
 *     npm run look -- framework/ui-kit/Kit.preview.tsx kit.png --width 800 --height 20000
 */
const previews = require.context('..', true, /\/ui-kit\/(\w+\/)?(?!Kit)\w+\.preview\.tsx$/);

export default () => (
  <ComponentPreview name="The kit">
    {previews.keys().map((file) => {
      const { default: Component } = previews<{ default: ComponentType }>(file);
      return <Component key={file} />;
    })}
  </ComponentPreview>
);
