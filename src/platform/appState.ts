import { AppState } from 'react-native';

/** "active" while the app is in front, "background" while it is not. iOS has more states in between. */
export const appState = () => AppState.currentState;

/** Returns a function that unsubscribes. */
export function watchAppState(report: (state: string) => void) {
  const subscription = AppState.addEventListener('change', report);
  return () => subscription.remove();
}
