import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

import { useAppSelector } from './useAppStore';

/** Whether this screen was the last one to ask an effect of the store for something. */
export function useIsAsking() {
  const key = use(NavigationRouteContext)?.key;
  return useAppSelector(({ common }) => common.from === key);
}

/** Whether an effect works for this screen. What another screen has asked for must not lock this one. */
export function useStoreBusy() {
  const isAsking = useIsAsking();
  return useAppSelector(({ common }) => common.isLoading) && isAsking;
}
