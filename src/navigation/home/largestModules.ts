import { FlatList } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { BottomTabNavigator } from './BottomTabNavigator';

/**
 * The modules of Home that take the longest to load. A module runs on first use, so they are used here: otherwise
 * guests would wait for them after the gate.
 */
export const largestModules = [Animated.View, BottomTabNavigator, FlatList, GestureDetector];
