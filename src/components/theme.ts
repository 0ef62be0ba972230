import { createContext, use } from 'react';
import { Platform } from 'react-native';

/** The one colour record of the app. Lists are read by position; a gradient is start, then end. */
export const ThemePalette = {
  blackTheme: '#1B1B1B',
  activeBlue: '#2356D5',
  whiteTheme: '#FFFFFF',
  darkGray: '#707070',
  lightGray: '#E2E2E2',
  superLightGray: '#F0F0F0',
  lightestGray: '#F2F2F2',
  gray: '#CBCBCB',
  textHyperlinkColor: '#2356D5',
  textInputTextColor: '#707070',
  textInputBackgroundColor: ['#E2E2E2', '#F0F0F0', '#A5A5A5'],
  textColor: [
    '#222222',
    '#FFFFFF',
    '#707070',
    '#E44F4F',
    '#FF4A4A',
    '#434343',
    '#21B3F1',
    '#62B2FC',
  ],
  buttonBackgroundColor: [
    '#222222',
    '#FFFFFF',
    '#000000',
    '#F0F0F0',
    '#13212E',
    '#444444',
    '#CCCCCC',
  ],
  carouselPaginationColor: ['#3FC8E9', '#FFFFFF'],
  iconColor: ['#FFFFFF', '#222222', '#707070'],
  curvedViewGradient: ['#2c3e50', '#000000'],
  newCurvedViewGradient: ['#007146', '#A4D0C0'],
  cardProfileGradient: ['#2c3e50', '#000000'],
  cardBackgroundColor: ['#28313B', '#485461', '#F2F2F2', '#13212E'],
  borderColor: ['#707070', '#FFFFFF', '#D4D4D4', '#DBDBDB'],
  darkBlack: '#222222',
  pinkButtonBg: '#FF6464',
  plusButtonBg: '#707070',
  lightBlack: '#353535',
  eWalletBalViewGradient: ['#485461', '#28313B'],
  seasonPassGradients: ['#28313B', '#485461'],
  tabColors: ['#28313B', '#3B733C'],
  curvedViewGradientFamily: ['#3D7E41', '#005515'],
  shadeOfBlue: ['#13212E', '#0081CC'],
  shadeOfBlack: ['#222222'],
  shadeOfWhite: ['#FFFFFF', '#F0F0F0'],
  shadeOfGray: ['#707070'],
  shadeOfGreen: ['#215732', '#1D3C34', '#1D3C34'],
  LinearGradient: ['#215732', '#0A190E'],
  prepaidColors: {
    borderColor: '#707070',
    borderColorWhite: '#FFFFFF',
    buttonBackgroundColor: '#3B733C',
    buttonBorderColor: '#222222',
    curvedViewGradient: ['#548554', '#3B733C'],
    curvedViewGradientWhiteGreen: ['#FAFAFA', '#E6EDE7'],
    daMaColorSelected: '#E6EDE7',
    daMaColorUnselected: '#6C966D',
    mainColor: '#3B733C',
    ringBorderColor: '#84A885',
    switchSelectorBorderColor: '#707070',
    flatListBackgroundColor: '#E6EDE7',
    flatListTextColor: '#444444',
    textColor: '#444444',
  },
  cnyColors: {
    borderColor: '#707070',
    borderColorWhite: '#FFFFFF',
    buttonBackgroundColor: '#C01720',
    buttonBorderColor: 'transparent',
    colorWhite: '#FFFFFF',
    curvedViewGradient: ['#E62024', '#A0161D'],
    curvedViewGradientWhiteGreen: ['#FAFAFA', '#E62024'],
    daMaColorSelected: '#BD1720',
    daMaColorUnselected: 'transparent',
    mainColor: '#BD1720',
    ringBorderColor: '#E4942F',
    ringBackgroundColor: '#BD1720',
    switchSelectorBorderColor: 'transparent',
    flatListBackgroundColor: '#BD1720',
    flatListTextColor: '#FFF',
    textColor: '#444444',
  },
  minimarket: {
    blue: '#5066E6',
    red: '#eb5151',
    purple: '#11103f',
    magenta: '#cb3bff',
    white1: '#f4f8f9',
    white2: '#eef0f8',
    grey1: '#d2d2d2',
    grey2: '#cddadc',
    grey3: '#8288b0',
    grey4: '#57626e',
    grey5: '#2e3f52',
    dark: '#000',
  },
  bexa: {
    blackBtn: '#292E33',
    lightBlackBtn: '#908F8F',
    greyBtn1: '#1c2329',
    greyBtn2: '#292E33',
    btnDisabledLight: '#1c2329',
    btnLight: '#D2D2D2',
    btnRed: '#EB5151',
    greenBtn: '#03C04A',
    greyBlueBackground: '#38537C',
    darkGreyBackground: '#292E33',
    greyBackground: '#C5C5C5',
    textWhite: '#FFFFFF',
    purpleBtn: '#5165E7',
  },
  kindra: {
    curvedViewGradient: ['#362455', '#211d35'],
    button: ['#963dfd', '#13212E', '#e6ede7'],
    cardGradient: ['#cf74f5', '#963dfd'],
    text: ['#145652', '#a1a1a1'],
  },
} as const;

/** Replaces the standard colours of a header or a dialog. */
export type ThemeColorSet = Partial<
  Record<
    keyof typeof ThemePalette.prepaidColors | 'colorWhite' | 'ringBackgroundColor',
    string | readonly string[]
  >
>;

/** The colours by their use. Every screen draws with these. */
export const colors = {
  page: '#F3F5F9',
  surface: ThemePalette.whiteTheme as string,
  ink: '#16202B',
  inkSoft: '#566373',
  inkFaint: '#5F6C78',
  line: '#E3E8EE',
  field: '#EEF1F6',
  /** The edge of a field, dark enough to be seen in sunlight. */
  edge: '#7F8B98',
  navy: ThemePalette.shadeOfBlue[0] as string,
  onNavy: ThemePalette.whiteTheme as string,
  onNavySoft: '#B6C2CF',
  /** The same for a card, which may be as light as the action colour. */
  onCardSoft: '#D5DDE6',
  accent: ThemePalette.activeBlue as string,
  /** The background of a disabled main button. */
  accentFaded: '#D6E0F8',
  accentSoft: '#E6EDFC',
  /** The accent for texts, readable on `page` and on `accentSoft`. */
  accentInk: ThemePalette.activeBlue as string,
  danger: '#B92F2F',
  dangerSoft: '#FCEBEB',
  success: '#18733E',
  successSoft: '#E5F5EB',
  warning: '#8F5500',
  warningSoft: '#FFF3DC',
};
export type Palette = typeof colors;

/** The colours of the app and of the two markets. The `tone` of a `Screen` applies to everything in it. */
export const tones = {
  app: colors,
  market: {
    ...colors,
    accent: '#7414C1',
    accentFaded: '#E8DDF1',
    accentSoft: '#F2E8FA',
    accentInk: '#7414C1',
  },
  bexa: {
    ...colors,
    page: '#0F1418',
    surface: '#1C2329',
    ink: '#FFFFFF',
    inkSoft: '#B9C3CD',
    inkFaint: '#98A4AF',
    line: '#323B44',
    field: '#292E33',
    edge: '#7C8894',
    accent: '#2F6FBD',
    accentFaded: '#2B4058',
    accentSoft: '#1D3350',
    accentInk: '#8FBDF5',
    danger: '#FF8A8A',
    dangerSoft: '#43252A',
    success: '#57CF86',
    successSoft: '#1B3A2A',
    warning: '#F2B457',
    warningSoft: '#3D3120',
  },
} satisfies Record<string, Palette>;

const Tone = createContext<Palette>(colors);
export const ToneProvider = Tone.Provider;
/** Returns the colours of the screen that a component is in. */
export const usePalette = () => use(Tone);

/** Returns white or the dark ink: the one that is easier to read on this colour ("#RRGGBB"). */
export function inkOn(ground: string) {
  const linear = (from: number) => (parseInt(ground.slice(from, from + 2), 16) / 255) ** 2.2;
  const light = 0.2126 * linear(1) + 0.7152 * linear(3) + 0.0722 * linear(5);
  return light > 0.21 ? colors.ink : colors.onNavy;
}

/** The background of every dark header. `DarkGround` draws the facets of the intro over it. */
export const headerGradient = ThemePalette.curvedViewGradient;

/** The background of a line's card and ring: red for a barred or ended line, blue for all others. */
export const lineGround = (status: string | undefined): readonly [string, string] =>
  /^(Barred|Blocked|Terminated)$/.test(status ?? '')
    ? ['#9E2F3D', '#4A141C']
    : ['#2356D5', '#122B66'];

/** Distances and corners come in steps. */
export const space = { xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32 };
export const radius = { s: 8, m: 12, l: 16, xl: 24, pill: 100 };
/** On a tablet, the content of a page is a column in the middle, so that a value stays close to its label. */
export const column = {
  width: '100%',
  maxWidth: 640 + 2 * space.l,
  alignSelf: 'center',
} as const;
/** The minimum height of everything that can be tapped. */
export const touch = 44;

/** Android has Roboto under names of its own. The other platforms load the font under these names. */
const family = (name: string, android: string, weight: '300' | '400' | '500' | '700') =>
  Platform.select({
    android: { fontFamily: android, fontWeight: weight },
    ios: { fontFamily: name },
    // The weight is for letters that Roboto lacks, such as Chinese ones.
    default: {
      fontFamily: `${name}, system-ui, "Segoe UI", Helvetica, Arial, sans-serif`,
      fontWeight: weight,
    },
  }) as { fontFamily: string };

export const fonts = {
  light: family('Roboto-Light', 'sans-serif-light', '300'),
  regular: family('Roboto-Regular', 'sans-serif', '400'),
  medium: family('Roboto-Medium', 'sans-serif-medium', '500'),
  bold: family('Roboto-Bold', 'sans-serif', '700'),
};

export const shadow = Platform.select({
  web: { boxShadow: '0 2px 10px rgba(22, 32, 43, 0.07)' },
  default: {
    shadowColor: '#16202B',
    shadowOpacity: 0.08,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 2 },
    elevation: 2,
  },
});

/** Phones can run an animation beside the app's own work, unless it changes a size. A browser can't. */
export const hasNativeDriver = Platform.OS !== 'web';
