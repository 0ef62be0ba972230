import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { DialogHost } from '#/components/dialogs/DialogHost';
import { touchWatch } from '#/components/Pressable';
import { TextProvider } from '#/hooks/useText';
import { loadFonts } from '#/platform/fonts';
import { storage } from '#/store/storage';
import { getStore } from '#/store/store';
import { StartupGate } from './StartupGate';

declare global {
  /** The intro slider calls this with true when the user has seen the intro. */
  var setappStart: ((started: boolean) => void) | undefined;
}

/** Fills the screen: first the start-up gate, then the app, or the intro on a first start. */
export function EntryRoot() {
  const [gate, setGate] = useState(true);
  const [introSeen, setIntroSeen] = useState(false);

  useEffect(() => {
    globalThis.setappStart = setIntroSeen;
    void loadFonts().catch(() => {});
    void storage.read('@storage_Key').then((value) => value && setIntroSeen(true));
    // Android's back key hides the keyboard but keeps the focus on the field. A tap on the field would then
    // not open the keyboard again, so the focus is removed.
    const hidden = Keyboard.addListener('keyboardDidHide', Keyboard.dismiss);
    return () => hidden.remove();
  }, []);

  return (
    <Provider store={getStore()!}>
      <TextProvider>
        <SafeAreaProvider>
          <View {...touchWatch} style={styles.app}>
            {gate ? (
              <StartupGate onLoaded={() => setGate(false)} />
            ) : introSeen ? (
              <Shell />
            ) : (
              <Intro />
            )}
            <DialogHost />
          </View>
        </SafeAreaProvider>
      </TextProvider>
    </Provider>
  );
}

// These modules are loaded when they are first drawn, so that the gate is on screen at once.
const Shell = () => {
  const { SuperAppRoot } = require('./SuperAppRoot') as typeof import('./SuperAppRoot');
  return <SuperAppRoot />;
};
const Intro = () => {
  const { IntroSlider } =
    require('#/screens/Start/IntroSlider') as typeof import('#/screens/Start/IntroSlider');
  return <IntroSlider />;
};

const styles = StyleSheet.create({ app: { flex: 1 } });
