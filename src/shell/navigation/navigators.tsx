import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** The native stacks and tabs of the phone. */
export const createStack = createNativeStackNavigator;
export const createTabs = createBottomTabNavigator;
