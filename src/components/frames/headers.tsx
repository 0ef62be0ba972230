import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton, Touchable } from '#/components/Button';
import { Spinner } from '#/components/lists/Spinner';
import { Avatar } from '#/components/pictures/Avatar';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space, type ThemeColorSet, ThemePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { Header, type HeaderProps } from './Header';

/** The named headers of the app's areas, each a preset of `Header`. */

// ——— Over the page ———

interface BackProps extends HeaderProps {
  /** The arrow leads to the self-care area instead of one step back. */
  kestrelApp?: boolean;
}

/** The arrow alone, with `left` and `right` beside it. */
export function GoBackArrow({ kestrelApp, ...props }: BackProps) {
  const router = useRouter();
  const home = kestrelApp ? () => router.open('SuperAppDashBoardScreen') : undefined;
  return <Header band="none" back={home} {...props} />;
}
export { GoBackArrow as GoBackArrowHeader };
/** No page shows this one yet. */
export { GoBackArrow as GoBackArrowGradientSelectCountry };

interface MarketProps extends HeaderProps {
  customOnPressChat?: () => void;
  cartCounter?: number | null;
}

/** The header of the mini market: a title, and the buttons of the chats and the cart, unless `right` replaces them. */
export function GoBackArrowMarket({ customOnPressChat, cartCounter, ...props }: MarketProps) {
  const router = useRouter();
  const ways = (
    <>
      <IconButton
        icon="chat"
        label="Chat"
        color={props.ink}
        onPress={customOnPressChat ?? (() => router.open('ChatList'))}
      />
      <IconButton
        icon="cart"
        label="Cart"
        color={props.ink}
        count={cartCounter}
        onPress={() => router.open('Cart')}
      />
    </>
  );
  return <Header band="none" right={ways} {...props} />;
}

interface StepProps {
  upperText: string;
  bottomText: string;
  /** Shows a button to the previous step. The first step has none. */
  prevStep?: boolean;
}

/** Too light for letters. */
const storeBlue = '#6FBBD3';

/** The two-line caption of a step of the online SIM store. */
export function HeaderOnlineStore({ upperText, bottomText, prevStep }: StepProps) {
  const router = useRouter();
  return (
    <View style={styles.step}>
      <View style={styles.spread}>
        <Text preset="label">{upperText}</Text>
        <View style={styles.dots} aria-hidden>
          {[storeBlue, ...Array<string>(4).fill('#B1B1B1')].map((backgroundColor, at) => (
            <View key={at} style={[styles.dot, { backgroundColor }]} />
          ))}
        </View>
      </View>
      <View style={styles.spread}>
        <Text preset="title" role="heading" style={styles.grow}>
          {bottomText}
        </Text>
        {prevStep && (
          <Touchable label="Prev Step" onPress={router.back} style={styles.spread}>
            <Icon name="arrowLeft" size={24} color={storeBlue} />
            <Text preset="label" color={colors.accent}>
              Prev Step
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

// ——— On dark navy ———

/** The bar of the sign-in and account pages. */
export const AuthHeaderBar = (props: HeaderProps) => (
  <Header band="gradient" ground={colors.navy} icon="chevronLeft" {...props} />
);

/** The same for the pages of the profile, with a paler ink. */
export const LoginTitleHeader = (props: HeaderProps) => (
  <AuthHeaderBar ink={ThemePalette.minimarket.white1} {...props} />
);

/** A bar with nothing but a cross, which goes one step back by default. */
export function LoginHeder({ back, ...props }: HeaderProps) {
  const router = useRouter();
  const close = back || router.back;
  return (
    <Header
      back={false}
      right={<IconButton icon="close" label="Close" color={props.ink} onPress={close} />}
      {...props}
    />
  );
}

// ——— On the operator's gradient ———

/** The colours that the store's theme sets for the bands of these headers. */
const useThemed = () => useAppSelector(({ root }) => root.appColors as ThemeColorSet | null);

interface PersonProps {
  topLeftIcon?: { image?: string | null } | null;
  topLeftIconOnPress?: () => void;
  topLeftText?: string;
}

/** The user's picture and name. The name is the heading of the page, so it is not inside the button of the picture. */
function Person({ topLeftIcon, topLeftIconOnPress: open, topLeftText }: PersonProps) {
  const translate = useText();
  const picture = <Avatar source={topLeftIcon?.image} />;
  return (
    <View style={styles.person}>
      {open ? (
        <Touchable label={translate('Profile')} onPress={open} style={styles.picture}>
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      <Text
        preset="strong"
        color={colors.onNavy}
        numberOfLines={2}
        role="heading"
        aria-label={topLeftText || translate('Profile')}
        onPress={open}
        style={styles.name}
      >
        {topLeftText}
      </Text>
    </View>
  );
}

/** A large title under the arrow. */
const largeTitle = ({ tx, title }: HeaderProps) =>
  (tx || title) && (
    <Text tx={tx} preset="title" color={colors.onNavy} role="heading" style={styles.large}>
      {title}
    </Text>
  );

export const GoBackArrowGradient = ({ tx, title, ...props }: HeaderProps) => (
  <Header band="gradient" below={largeTitle({ tx, title })} {...props} />
);

/** The header of the rebate programme, with the subscriber beside the arrow, if there is one. */
export const GoBackArrowGradientPenjana = ({
  tx,
  title,
  topLeftIcon,
  topLeftIconOnPress,
  topLeftText,
  ...props
}: HeaderProps & PersonProps) => (
  <Header
    band="gradient"
    left={topLeftIcon && <Person {...{ topLeftIcon, topLeftIconOnPress, topLeftText }} />}
    below={largeTitle({ tx, title })}
    {...props}
  />
);

/** The picture and name of the selected line's owner. `below` has the tabs of the screen. */
export const HeaderGradient = ({
  topLeftIcon,
  topLeftIconOnPress,
  topLeftText,
  ...props
}: HeaderProps & PersonProps) => (
  <Header
    band="gradient"
    back={false}
    appColors={useThemed()}
    left={<Person {...{ topLeftIcon, topLeftIconOnPress, topLeftText }} />}
    {...props}
  />
);

/** The gradient without an arrow, to be filled with `left`, `title`, `right` and `below`. */
const FreeGradient = (props: HeaderProps) => <Header band="gradient" back={false} {...props} />;
export { FreeGradient as HeaderGradient3 };
/** No page shows these two yet. */
export { FreeGradient as HeaderGradient2, FreeGradient as HeaderProfileGradient };
export const HeaderGradient4 = (props: HeaderProps) => (
  <FreeGradient icon="chevronLeft" {...props} />
);

/** An arc, with a card that hangs over its lower edge. */
export const HeaderProfileGradient2 = (props: HeaderProps) => (
  <Header band="arc" back={false} hang={25} appColors={useThemed()} {...props} />
);

/** The header of the account. Its arrow leads to the self-care area, and a picture hangs over the lower edge. */
export const HeaderDetailProfileGradient = (props: HeaderProps) => (
  <GoBackArrow kestrelApp band="gradient" hang={40} appColors={useThemed()} {...props} />
);

// ——— Areas with colours of their own ———

interface BexaProps extends HeaderProps {
  /** True shows the cart. */
  rightComponent?: boolean;
  cartCounter?: number | null;
  /** A search field in place of the title. */
  searchComponent?: ReactNode;
  subTitle?: string;
  titleHeader?: string;
  /** Shows a box that opens the search. */
  searchBar?: boolean;
}

/** The dark bar of the Bexa market. */
export function GoBackArrowBEXA(props: BexaProps) {
  const { title, rightComponent, cartCounter, searchComponent, ...rest } = props;
  const { subTitle, titleHeader, searchBar, below, ...header } = rest;
  const router = useRouter();
  return (
    <Header
      band="gradient"
      ground="#06090B"
      title={title}
      left={
        !title &&
        !searchComponent && (
          <Text color={colors.onNavy} aria-hidden>
            Back
          </Text>
        )
      }
      center={searchComponent}
      right={
        rightComponent && (
          <IconButton
            icon="cart"
            label="Cart"
            color={colors.onNavy}
            count={cartCounter}
            countColor="#FF5E0F"
            onPress={() => router.open('CartTransaction')}
          />
        )
      }
      {...header}
      below={
        (titleHeader || searchBar || below) && (
          <View style={styles.blocks}>
            {titleHeader && (
              <View>
                {subTitle && <Text color={colors.onNavySoft}>{subTitle}</Text>}
                <Text preset="display" color={colors.onNavy} role="heading">
                  {titleHeader}
                </Text>
              </View>
            )}
            {searchBar && (
              <Touchable onPress={() => router.open('BEXASearch')} style={styles.search}>
                <Icon name="search" color={colors.onNavy} />
                <Text color={colors.onNavy}>Search</Text>
              </Touchable>
            )}
            {below}
          </View>
        )
      }
    />
  );
}

interface ZunoProps extends HeaderProps {
  /** Where the balance shows: at the right, or large in the middle. An unknown balance is a dash. */
  points?: 'right' | 'center';
  rightComponentCoin?: number | string;
  loadingCoin?: boolean;
}

/** The header of the points programme, with the member's balance. */
export function GoBackArrowZuno(props: ZunoProps) {
  const { points, rightComponentCoin = '–', loadingCoin, below, ...header } = props;
  const ink = header.ink ?? (header.band ? colors.onNavy : colors.ink);
  const balance = (large: boolean) => (
    <View style={large ? styles.center : styles.end}>
      <Text preset="label" color={header.band ? colors.onNavySoft : undefined}>
        ZUNO Points
      </Text>
      <View style={styles.coin}>
        <Icon name="star" color="#F5A623" size={large ? 36 : 20} />
        {loadingCoin ? (
          <Spinner color="#0D93D4" />
        ) : (
          <Text preset={large ? 'display' : 'heading'} color={ink} numberOfLines={1}>
            {rightComponentCoin}
          </Text>
        )}
      </View>
    </View>
  );
  return (
    <Header
      band="none"
      right={points === 'right' && balance(false)}
      below={points === 'center' ? balance(true) : below}
      {...header}
    />
  );
}

interface KindraProps extends HeaderProps {
  /** How many students the campaign helps. */
  number?: number;
  dataTotal?: string;
  rightIconAction?: () => void;
}

/** The purple band of the community-aid campaign. No page shows it yet. */
export function GoBackArrowGradientKindra(props: KindraProps) {
  const { number, dataTotal, rightIconAction, below, ...header } = props;
  const translate = useText();
  const history = rightIconAction && (
    <IconButton icon="activity" label="History" color={colors.onNavy} onPress={rightIconAction} />
  );
  return (
    <Header
      band="gradient"
      ground={ThemePalette.kindra.curvedViewGradient}
      right={history}
      {...header}
      below={
        <View style={styles.blocks}>
          {dataTotal && (
            <Text preset="display" color={colors.onNavy}>
              {dataTotal}
            </Text>
          )}
          {number !== undefined && (
            <Text color={colors.onNavy}>{translate('KindraHelpedStudents', { number })}</Text>
          )}
          {below}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  step: { paddingHorizontal: space.xl, paddingVertical: space.l, gap: space.xs },
  dots: { flexDirection: 'row', gap: space.s },
  dot: { width: 10, height: 10, borderRadius: 5 },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingLeft: space.s },
  picture: { justifyContent: 'center' },
  name: { flexShrink: 1, maxWidth: 240 },
  large: { paddingHorizontal: space.s, paddingVertical: space.s },
  blocks: { gap: space.l, paddingHorizontal: space.s, paddingBottom: space.s },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  end: { alignItems: 'flex-end', paddingRight: space.s },
  center: { alignItems: 'center', paddingVertical: space.l, gap: space.xs },
  coin: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
