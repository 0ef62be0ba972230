import { AppState } from 'react-native';

/** "active" while the app is in front, "background" while it is not; iOS knows states between. */
export const appState = () => AppState.currentState;

/** Gives the way to stop. */
export function watchAppState(report: (state: string) => void) {
  const subscription = AppState.addEventListener('change', report);
  return () => subscription.remove();
}
