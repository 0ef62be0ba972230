import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

import type { Action } from '#/store/actions';
import { useAppDispatch } from './useAppStore';

/**
 * Returns `send(request, onRead)` for a request to an effect of the store. Its busy sign belongs to this screen, also if
 * a link has led the user elsewhere by now. `onRead` runs after a success, once the user has closed the dialog that tells
 * it: any screen may be in front then.
 */
export function useStoreRequest() {
  const from = use(NavigationRouteContext)?.key;
  const dispatch = useAppDispatch();
  return (request: Action, onRead?: () => void) => void dispatch({ ...request, from, onRead });
}
