/*
 * Shows a full-screen carousel of slides with dots and one button below. `index` is the shared
 * state: a swipe sets it through `onSnap`, the button raises it by one, and the carousel, the dots
 * and the button's look all follow it. On the last slide the button calls `start` instead, so it
 * can't push `index` past the end.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Touchable } from '#/components/Button';
import { AppStatusBar } from '#/components/frames/AppStatusBar';
import { Carousel } from '#/components/lists/Carousel';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { fonts, ThemePalette } from '#/components/theme';
import { GeometricGround } from '#/images/Brand';
import { introPictures } from '#/images/IntroPictures';
import { storage } from '#/store/storage';
import { PageDots } from './PageDots';

// prettier-ignore
const slides = [
  { key: 's1', title: 'Welcome Back', lines: ['There have been some changes', 'in KESTREL App'] },
  { key: 's2', title: 'Everything In One Place', lines: ['You can now access all of TARVO’s', 'ecology in KESTREL App'] },
  { key: 's3', title: 'Manage Your Line', lines: ['View and manage all your ORVIA', 'Mobile Lines'] },
  { key: 's4', title: 'Best Deals on Kestrel Market', lines: ['Shop for all your favourite items on', 'Kestrel Market'] },
  { key: 's5', title: 'Earn with ZUNO', lines: ['Watch videos, earn points, redeem', 'rewards'] },
  { key: 's6', title: 'Greater Things to Come', lines: ['More exciting things coming', 'your way. Stay tuned'] },
] as const;

/**
 * Needs nothing from the component, so it stands outside. The optional call does nothing while
 * `setappStart` isn't set, and nobody waits for the write to storage.
 */
function start() {
  globalThis.setappStart?.(true);
  void storage.write('@storage_Key', 'stored value');
}

/** Texts that grow more than this would cover the button. */
const mostGrowth = 1.5;

/** Six slides that introduce the app on the first start on a device. */
export function IntroSlider() {
  const [index, setIndex] = useState(0);
  // A `fontScale` of 1.3 in a window 800 high gives a growth of 1.3, so the picture's frame is 480
  // / 1.3, about 369 high. A scale of 2 is held at 1.5, which gives 320, and 0.85 counts as 1, so
  // small texts don't enlarge the picture.
  const { width, height, fontScale } = useWindowDimensions();
  // The larger the texts, the smaller the picture.
  const growth = Math.min(Math.max(fontScale, 1), mostGrowth);
  // Added to the 32 below the controls, so that they stay clear of the system's bar at the lower
  // edge.
  const { bottom } = useSafeAreaInsets();
  const last = index === slides.length - 1;

  return (
    <View style={styles.screen}>
      <AppStatusBar />
      <GeometricGround />
      <Carousel
        label="Introduction"
        items={slides}
        itemKey={(slide) => slide.key}
        index={index}
        onSnap={setIndex}
        gap={0}
        mostDots={0}
        renderItem={({ key, title, lines }) => {
          // The name needs its capital letter, because JSX reads a tag in lower case as a built-in
          // element. Every `key` in `slides` needs a picture under the same name, or the slide
          // can't be drawn.
          const Picture = introPictures[key];
          return (
            <View style={{ height }}>
              <View style={[styles.picture, { height: (height * 0.6) / growth }]}>
                <Picture width={width * (key === 's4' ? 0.8 : 0.9)} height={height / 2 / growth} />
              </View>
              <View style={{ paddingHorizontal: width / 15 }}>
                <Text
                  color="#FFFFFF"
                  role="heading"
                  maxFontSizeMultiplier={mostGrowth}
                  style={[fonts.bold, { fontSize: width * 0.065, lineHeight: width * 0.09 }]}
                >
                  {title}
                </Text>
                {lines.map((line) => (
                  <Text
                    key={line}
                    color="#FFFFFF"
                    maxFontSizeMultiplier={mostGrowth}
                    style={styles.line}
                  >
                    {line}
                  </Text>
                ))}
              </View>
            </View>
          );
        }}
      />
      <View style={[styles.controls, { paddingHorizontal: width / 15, bottom: bottom + 32 }]}>
        <PageDots count={slides.length} index={index} />
        <Touchable
          label={last ? 'Start' : 'Next'}
          onPress={last ? start : () => setIndex(index + 1)}
          style={[styles.button, last && styles.start]}
        >
          {last ? (
            <Text preset="strong" color="#FFFFFF">
              Start
            </Text>
          ) : (
            <Icon name="arrowRight" color="#FFFFFF" />
          )}
        </Touchable>
      </View>
    </View>
  );
}

/**
 * `controls` lies over the carousel and stays still while the slides move under it. `start` comes
 * after `button` in the style list, so its width of 80 replaces 60 and makes room for the word.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#0B121B' },
  picture: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 24 },
  line: { fontSize: 16, lineHeight: 24 },
  controls: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  button: {
    width: 60,
    height: 60,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ThemePalette.activeBlue,
  },
  start: { width: 80 },
});
