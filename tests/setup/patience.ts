import { configure } from '@testing-library/react-native';

// The longest that a test waits for what is about to be drawn. A busy machine may need more than the usual second.
configure({ asyncUtilTimeout: 20_000 });
