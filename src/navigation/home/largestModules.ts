import { FlatList } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { BottomTabNavigator } from './BottomTabNavigator';

/**
 * The modules of Home that take the longest to load. Each runs on first use, which is here: otherwise a guest who
 * leaves the gate would wait for all of them.
 */
export const largestModules = [Animated.View, BottomTabNavigator, FlatList, GestureDetector];
