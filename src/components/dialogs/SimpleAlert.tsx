import { type ReactNode, useEffect, useRef } from 'react';
import {
  Dimensions,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Button, IconButton } from '#/components/Button';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, fonts, inkOn, radius, space, type ThemeColorSet } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import type { IconName } from '#/images/icons';
import { Overlay } from './Overlay';

/** What the dialog is about. The status picks the picture above the title. */
export const SimpleAlertStatus = {
  error: 0,
  success: 1,
  surprise: 2,
  update: 3,
  warning: 4,
  newPassword: 5,
  verified: 6,
  picture: 7,
  ekycSuccess: 8,
  ekycFailure: 9,
  downgrade: 10,
  pending: 11,
} as const;
export type SimpleAlertStatus = (typeof SimpleAlertStatus)[keyof typeof SimpleAlertStatus];

export interface SimpleAlertProps {
  isOpen?: boolean;
  /** Called each time the dialog closes, whether by a button, a tap on the backdrop or the back key. */
  onClosed?: () => void;
  status?: SimpleAlertStatus | null;
  showIcon?: boolean | null;
  image?: ReactNode;
  title?: string | null;
  titleStyle?: StyleProp<TextStyle>;
  titleComponent?: ReactNode;
  subTitle?: string | null;
  subTitleStyle?: StyleProp<TextStyle>;
  subTitleComponent?: ReactNode;
  text?: string;
  body?: string;
  extraComponent?: ReactNode;
  bodyInput?: ReactNode;
  /** One or two buttons. */
  buttonsYesNo?: { key?: string; title: string }[];
  yesAction?: (pressed: true) => void;
  noAction?: (pressed: true) => void;
  yesActionDisabled?: boolean;
  /** Draws a cross in the corner. */
  closeAction?: () => void;
  appColors?: ThemeColorSet | null;
  /** For an area whose dialogs look different. */
  boxStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  captionStyle?: StyleProp<TextStyle>;
  backdrop?: boolean;
  backdropPressToClose?: boolean;
  backButtonClose?: boolean;
  native?: boolean;
  bexa?: boolean;
  /**
   * For a dialog that shows one question after the other: another value for each. The buttons are new then, so that
   * a double tap on one question doesn't also answer the next.
   */
  questionId?: number;
}

const failure = { ink: '#E44F4F', ground: colors.dangerSoft };
const success = { ink: '#5DD02B', ground: colors.successSoft };
const notice = { ink: '#21B3F1', ground: colors.accentSoft };
const caution = { ink: '#FFA426', ground: colors.warningSoft };

interface Sign {
  icon: IconName;
  ink: string;
  ground: string;
  /** Of the disc around the icon. */
  size: number;
}

const pictures: Record<SimpleAlertStatus, Sign | null> = {
  0: { icon: 'close', size: 120, ...failure },
  1: { icon: 'check', size: 120, ...success },
  2: { icon: 'gift', size: 120, ...notice },
  3: { icon: 'refresh', size: 90, ...notice },
  4: { icon: 'warning', size: 120, ...caution },
  5: { icon: 'lock', size: 90, ...notice },
  6: { icon: 'shield', size: 90, ...success },
  7: null,
  8: { icon: 'check', size: 115, ...success },
  9: { icon: 'warning', size: 115, ...failure },
  10: { icon: 'warning', size: 120, ...caution },
  11: { icon: 'clock', size: 90, ...notice },
};

/**
 * The standard dialog. It is open as long as `isOpen` is true. Its buttons only call their actions, and a tap on
 * the backdrop or the back key, where allowed, only calls `onClosed`.
 */
export function SimpleAlert(props: SimpleAlertProps) {
  const { isOpen = false, onClosed, backdrop = true, native = true, bexa = false } = props;
  const { backdropPressToClose, backButtonClose } = props;
  // Covers only the parent view, not the window, and closes without calling `onClosed`.
  const plain = Platform.OS === 'ios' && !native && bexa;
  const wasOpen = useRef(false);

  useEffect(() => {
    if (wasOpen.current && !isOpen && !plain) onClosed?.();
    wasOpen.current = isOpen;
  });

  if (plain) {
    return isOpen ? (
      <View style={styles.plain}>
        <Box key={props.questionId} {...props} />
      </View>
    ) : null;
  }
  const dismiss = () => {
    wasOpen.current = false;
    onClosed?.();
  };
  return (
    <Overlay
      open={isOpen}
      backdrop={backdrop}
      onDismiss={backdropPressToClose ? dismiss : undefined}
      onBack={backButtonClose ? dismiss : null}
    >
      <Box key={props.questionId} {...props} />
    </Overlay>
  );
}

function Box(props: SimpleAlertProps) {
  const { status, showIcon, image, title, subTitle, text, body, buttonsYesNo } = props;
  const look = status === 8 || status === 9 || status === 10 ? ekyc : standard;
  const hidden = showIcon === false && (status === 4 || status === 10);
  const picture = status == null || hidden ? null : pictures[status];

  return (
    <View
      role="alertdialog"
      aria-modal
      aria-label={title || subTitle || undefined}
      style={[styles.box, props.boxStyle]}
    >
      <ScrollView contentContainerStyle={styles.content} bounces={false}>
        {picture && (
          <IconDisc
            name={picture.icon}
            size={picture.size}
            iconSize={picture.size * 0.6}
            color={picture.ink}
            pen={2}
            ground={picture.ground}
            style={styles.picture}
          />
        )}
        {status === 7 && image}
        {title ? <Text style={[look.title, props.titleStyle]}>{title}</Text> : null}
        {props.titleComponent}
        {subTitle ? (
          <Text style={[props.subTitleStyle ?? look.subTitle, isList(subTitle) && styles.list]}>
            {subTitle}
          </Text>
        ) : null}
        {props.subTitleComponent}
        {text ? <Text style={standard.subTitle}>{text}</Text> : null}
        {body ? <Text style={styles.body}>{body}</Text> : null}
        {props.extraComponent}
        {props.bodyInput}
      </ScrollView>
      {buttonsYesNo?.[0] && <Buttons {...props} buttons={buttonsYesNo} />}
      {props.closeAction && (
        <IconButton icon="close" label="Close" onPress={props.closeAction} style={styles.close} />
      )}
    </View>
  );
}

/** The points of a list are aligned left, not centred. */
const isList = (text: string) => /^•/.test(text);

function Buttons(props: SimpleAlertProps & { buttons: { title: string }[] }) {
  const { buttons, status, yesAction, noAction, yesActionDisabled } = props;
  const { buttonStyle, captionStyle } = props;
  const themed = useAppSelector(({ root }) => root.appColors as ThemeColorSet | null);
  const appColors = props.appColors ?? themed;
  const [yes, no] = buttons;
  const borderColor = (appColors?.mainColor as string) ?? '#000000';
  const backgroundColor = (appColors?.buttonBackgroundColor as string) ?? '#000000';
  return (
    <View style={[styles.buttons, (status === 8 || status === 9) && styles.ekycButtons]}>
      <Button
        small
        text={yes!.title}
        disabled={yesActionDisabled}
        style={[
          styles.button,
          no && styles.shared,
          { borderColor, backgroundColor },
          yesActionDisabled && styles.disabled,
          buttonStyle,
        ]}
        captionStyle={[styles.caption, { color: inkOn(backgroundColor) }, captionStyle]}
        onPress={() => yesAction?.(true)}
      />
      {no && (
        <Button
          small
          preset="secondary"
          text={no.title}
          style={[styles.button, styles.shared, { borderColor }, buttonStyle]}
          captionStyle={[styles.caption, captionStyle]}
          onPress={() => noAction?.(true)}
        />
      )}
    </View>
  );
}

const deepShadow = Platform.select({
  web: { boxShadow: '0 0 6px rgba(0, 0, 0, 0.5)' },
  default: {
    shadowColor: '#000000',
    shadowOpacity: 0.5,
    shadowRadius: 6,
    shadowOffset: { width: 0, height: 0 },
    elevation: 2,
  },
});

const { width, height } = Dimensions.get('window');
/** Returns a percentage of the window's height, but at least `least`, so that small phones have readable texts. */
const share = (percent: number, least: number) =>
  Math.max(Math.round((height * percent) / 100), least);
const centered = { textAlign: 'center', lineHeight: undefined } as const;

const standard = StyleSheet.create({
  title: {
    ...fonts.medium,
    ...centered,
    fontSize: share(2.5, 18),
    lineHeight: share(3.2, 24),
    color: '#000',
  },
  subTitle: { ...fonts.regular, ...centered, fontSize: share(1.85, 15), color: '#000' },
});
const ekyc = StyleSheet.create({
  title: { ...standard.title, fontSize: share(3, 20), lineHeight: share(3.8, 26) },
  subTitle: { ...standard.subTitle, fontSize: share(2, 15), color: '#6E6E6F' },
});

const styles = StyleSheet.create({
  plain: {
    ...StyleSheet.absoluteFill,
    zIndex: 110,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  box: {
    width: width * 0.8,
    maxWidth: 400,
    maxHeight: height * 0.85,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...deepShadow,
  },
  content: { alignItems: 'center', gap: space.m, padding: space.xl, paddingBottom: space.l },
  picture: { marginBottom: space.s },
  list: { textAlign: 'left' },
  body: { ...fonts.medium, ...centered, fontSize: share(3.5, 20), color: '#000' },
  close: { position: 'absolute', top: space.xs, right: space.xs },
  // Two buttons with long captions wrap, one below the other.
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: space.s,
    padding: space.l,
  },
  ekycButtons: { alignSelf: 'center', width: 250, minHeight: 50, paddingHorizontal: 0 },
  button: {
    minWidth: Math.min(width / 3.2, 130),
    maxWidth: '100%',
    borderRadius: radius.pill,
    borderWidth: 2,
  },
  // Two buttons are equally wide, also when they stand one above the other.
  shared: { flexGrow: 1 },
  disabled: { opacity: 0.5 },
  caption: { textTransform: 'uppercase', fontSize: share(1.85, 13) },
});
