import { StatusBar } from 'expo-status-bar';

/** The screen is drawn under the bar; "dark" gives dark icons for a light screen. */
export const AppStatusBar = ({ style }: { style?: 'dark' | 'light' }) => (
  <StatusBar style={style === 'dark' ? 'dark' : 'light'} />
);
