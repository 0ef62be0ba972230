import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

const always = () => () => {};

/** Whether the screen around a component is the one that the user sees. Outside of all screens it is true. */
export function useInFront() {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(
    navigation
      ? (changed) => {
          const stops = [
            navigation.addListener('focus', changed),
            navigation.addListener('blur', changed),
          ];
          return () => stops.forEach((stop) => stop());
        }
      : always,
    () => navigation?.isFocused() ?? true,
    () => true,
  );
}
