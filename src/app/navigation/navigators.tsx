import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

/** The phone's own stacks and tab sets. */
export const createStack = createNativeStackNavigator;
export const createTabs = createBottomTabNavigator;
