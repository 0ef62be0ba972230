import { StatusBar } from 'expo-status-bar';

/** The status bar lies over the screen. "dark" means dark icons, for a light screen. */
export const AppStatusBar = ({ style }: { style?: 'dark' | 'light' }) => (
  <StatusBar style={style === 'dark' ? 'dark' : 'light'} />
);
