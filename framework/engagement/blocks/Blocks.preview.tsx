/// <reference types="expo/types/metro-require" />
import type { ComponentType } from 'react';
import { ScrollView } from 'react-native';

/**
 * All blocks, for editors: `npm run look -- framework/engagement/blocks/Blocks.preview.tsx blocks.png --height 9000`
 */
const pages = require.context('.', true, /\/\w+\/\w+\.preview\.tsx$/);

export default () => (
  <ScrollView>
    {pages.keys().map((file) => {
      const { default: Page } = pages<{ default: ComponentType }>(file);
      return <Page key={file} />;
    })}
  </ScrollView>
);
