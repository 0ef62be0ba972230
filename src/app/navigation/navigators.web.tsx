import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type ParamListBase,
  StackActions,
  type StackNavigationState,
  StackRouter,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { memo, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/*
 * A browser has no stack or tab set of its own to offer. These draw each page as one plain box, which
 * takes half the time of the library's general ones.
 */

interface PageProps {
  name: string;
  covered: boolean;
  children: ReactNode;
}

/** Lets a look into the page, or a measurement, tell which route is in front. */
const mark = (page: string) => ({ dataSet: { page } }) as object;

/** A page that stays covered is left alone until it comes to the front again. */
const Page = memo(
  ({ name, covered, children }: PageProps) => (
    <View {...mark(name)} style={[StyleSheet.absoluteFill, covered ? styles.covered : styles.come]}>
      {children}
    </View>
  ),
  (before, now) => before.covered && now.covered,
);
Page.displayName = 'Page';

type Options = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  never,
  object,
  Record<string, { data: undefined }>,
  never
> & { initialRouteName?: string };

function StackNavigator(options: Options) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(
    StackRouter,
    options as never,
  );
  const { routes, index, key: stackKey } = state as StackNavigationState<ParamListBase>;

  // A tap on the tab that is in front leads back to its first screen.
  useEffect(
    () =>
      (
        navigation as never as { addListener?: (event: string, run: () => void) => () => void }
      ).addListener?.('tabPress', () => {
        // Without a target a stack that is at its first screen would hand this to the one around it.
        if (navigation.isFocused() && navigation.getState().index > 0) {
          navigation.dispatch({ ...StackActions.popToTop(), target: stackKey });
        }
      }),
    [navigation, stackKey],
  );

  return render(
    <View style={styles.pages}>
      {routes.map(({ key, name }, at) => (
        <Page key={key} name={name} covered={at !== index}>
          {descriptors[key]!.render()}
        </Page>
      ))}
    </View>,
  );
}

type TabsOptions = Options & {
  backBehavior?: string;
  tabBar: (bar: { state: unknown; navigation: unknown }) => ReactNode;
};

function TabsNavigator({ tabBar, ...options }: TabsOptions) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(
    TabRouter,
    options as never,
  );
  const { routes, index } = state as TabNavigationState<ParamListBase>;
  const current = routes[index]!.key;
  const [seen, setSeen] = useState([current]);
  // A tab's content is made when the tab is first opened, and stays.
  if (!seen.includes(current)) setSeen([...seen, current]);

  return render(
    <View style={styles.pages}>
      <View style={styles.pages}>
        {routes
          .filter(({ key }) => seen.includes(key))
          .map(({ key, name }) => (
            <Page key={key} name={name} covered={key !== current}>
              {descriptors[key]!.render()}
            </Page>
          ))}
      </View>
      {tabBar({ state, navigation })}
    </View>,
  );
}

export const createStack = createNavigatorFactory(StackNavigator as never);
export const createTabs = createNavigatorFactory(TabsNavigator as never);

const styles = StyleSheet.create({
  pages: { flex: 1 },
  // The second tap of a double tap must not press what a new screen has under the finger.
  come: {
    animationKeyframes: [{ '0%': { pointerEvents: 'none' }, '100%': { pointerEvents: 'none' } }],
    animationDuration: '300ms',
  } as object,
  // Out of sight and out of reach, yet laid out, so that it is back at once.
  covered: { contentVisibility: 'hidden', zIndex: -1 } as object,
});
