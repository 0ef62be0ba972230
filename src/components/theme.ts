import { Platform, StyleSheet } from 'react-native';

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

/** Recolours the self-care screens as one piece. */
export type ThemeColorSet = Partial<
  Record<
    keyof typeof ThemePalette.prepaidColors | 'colorWhite' | 'ringBackgroundColor',
    string | readonly string[]
  >
>;

/** What a colour does on a screen; every screen draws with these. */
export const colors = {
  page: '#F3F5F9',
  surface: ThemePalette.whiteTheme,
  ink: '#16202B',
  inkSoft: '#5D6B7A',
  inkFaint: '#76838F',
  line: '#E3E8EE',
  field: '#EEF1F6',
  navy: ThemePalette.shadeOfBlue[0],
  onNavy: ThemePalette.whiteTheme,
  onNavySoft: '#B6C2CF',
  accent: ThemePalette.activeBlue,
  accentSoft: '#E6EDFC',
  danger: '#C93838',
  dangerSoft: '#FCEBEB',
  success: '#1F8A4C',
  successSoft: '#E5F5EB',
  warning: '#A86400',
  warningSoft: '#FFF3DC',
};

export const headerGradient = ThemePalette.curvedViewGradient;

/** Distances and corners come in steps. */
export const space = { xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32 };
export const radius = { s: 8, m: 12, l: 16, xl: 24, pill: 100 };
/** The least height of anything that is tapped. */
export const touch = 44;

/** Android names its own Roboto; the others load it under these names. */
const family = (name: string, android: string, weight: '300' | '400' | '500' | '700') =>
  Platform.select({
    android: { fontFamily: android, fontWeight: weight },
    ios: { fontFamily: name },
    default: { fontFamily: `${name}, system-ui, "Segoe UI", Helvetica, Arial, sans-serif` },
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

/** Shared looks of the self-care and super-app screens. */
export const CommonStyles = {
  containerStyle: StyleSheet.create({ containerColumn: { flex: 1, justifyContent: 'center' } }),
  textInputStyle: StyleSheet.create({
    Style: {
      ...fonts.light,
      paddingVertical: 9,
      paddingHorizontal: 15,
      borderRadius: 100,
      backgroundColor: ThemePalette.textInputBackgroundColor[1],
      borderColor: ThemePalette.borderColor[0],
    },
  }),
  textstyle: StyleSheet.create({
    textWarning: { ...fonts.regular, fontSize: 10, color: ThemePalette.textColor[4] },
    textName: { ...fonts.regular, fontSize: 12, color: ThemePalette.textColor[1] },
    textLabel: { ...fonts.medium, fontSize: 12, color: ThemePalette.textColor[0] },
    textDate: { ...fonts.regular, fontSize: 13, color: ThemePalette.textColor[0] },
    textInputTitle: { ...fonts.medium, fontSize: 13, color: ThemePalette.textColor[0] },
    textTitleSection: { ...fonts.bold, fontSize: 14, color: ThemePalette.textColor[0] },
    textDetails: { ...fonts.light, fontSize: 16, color: ThemePalette.textColor[0] },
    textButton: { ...fonts.bold, fontSize: 16, color: ThemePalette.textColor[1] },
    textTitle: { ...fonts.regular, fontSize: 16, color: ThemePalette.textColor[0] },
    textNumber: { ...fonts.bold, fontSize: 24, color: ThemePalette.textColor[1] },
  }),
  buttonstyle: StyleSheet.create({
    circleStyle: {
      width: 50,
      height: 50,
      borderRadius: 100,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: ThemePalette.curvedViewGradient[1],
    },
    roundedRectangle: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 20,
      backgroundColor: ThemePalette.curvedViewGradient[1],
    },
  }),
};

/** Shared looks of the markets and the back-arrow headers. */
export const Typography = {
  textstyle: StyleSheet.create({
    h1: { ...fonts.bold, fontSize: 28, color: colors.ink },
    h2: { ...fonts.bold, fontSize: 24, color: colors.ink },
    h3: { ...fonts.bold, fontSize: 20, color: colors.ink },
    h4: { ...fonts.medium, fontSize: 18, color: colors.ink },
    h5: { ...fonts.medium, fontSize: 16, color: colors.ink },
    h6: { ...fonts.medium, fontSize: 14, color: colors.ink },
    bodyLarge: { ...fonts.medium, fontSize: 16, color: colors.ink },
    bodyLargeRegular: { ...fonts.regular, fontSize: 16, color: colors.ink },
    bodySmall: { ...fonts.regular, fontSize: 12, color: colors.ink },
    bodySmallBold: { ...fonts.bold, fontSize: 12, color: colors.ink },
    text24BoldWhite: { ...fonts.bold, fontSize: 24, color: ThemePalette.whiteTheme },
  }),
  searchStyle: StyleSheet.create({
    searchContainerNoLineBexa: {
      flex: 1,
      minHeight: touch,
      justifyContent: 'center',
      paddingHorizontal: space.m,
      borderRadius: radius.m,
      backgroundColor: colors.surface,
    },
    searchStyle: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  }),
};

/** No festive season has a theme; the line dashboards use one when it is there. */
export const FestiveTheme = null;
