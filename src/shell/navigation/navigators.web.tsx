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

import { onceDrawn } from '#/utils/onceDrawn';

/*
 * Stacks and tabs for the browser, which has none of its own. They draw each page as one plain box, which
 * takes half the time of the library's general ones.
 */

interface Entry {
  key: string;
  name: string;
  covered: boolean;
  content: ReactNode;
}

const entriesOf = (
  routes: Pick<Entry, 'key' | 'name'>[],
  front: string,
  descriptors: Record<string, { render: () => ReactNode }>,
): Entry[] =>
  routes.map(({ key, name }) => {
    return { key, name, covered: key !== front, content: descriptors[key]!.render() };
  });

/** Puts the route's name on a page, to find it in the browser's inspector and in measurements. */
const mark = (page: string) => ({ dataSet: { page } }) as object;

/** A covered page is not drawn again until it comes to the front. */
const Page = memo(
  ({ name, covered, content }: Omit<Entry, 'key'>) => (
    <View {...mark(name)} style={[StyleSheet.absoluteFill, covered && styles.covered]}>
      {content}
    </View>
  ),
  (before, now) => before.covered && now.covered,
);
Page.displayName = 'Page';

/** Closed pages are hidden at once, but removed only after the page below them has been drawn. */
function Pages({ entries }: { entries: Entry[] }) {
  const [shown, setShown] = useState({ entries, closed: [] as Entry[] });
  if (shown.entries !== entries) {
    const closed = shown.entries
      .filter(({ key }) => !entries.some((entry) => entry.key === key))
      .map((entry) => ({ ...entry, covered: true }));
    setShown({ entries, closed });
  }
  const { closed } = shown;
  useEffect(() => {
    if (!closed.length) return;
    return onceDrawn(() => setShown((now) => ({ ...now, closed: [] })));
  }, [closed]);

  // All pages are in one list, so that a closing page keeps its component.
  return (
    <View style={styles.pages}>
      {[...entries, ...closed].map((entry) => (
        <Page {...entry} key={entry.key} />
      ))}
    </View>
  );
}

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

  // A tap on the tab in front returns to the tab's first screen.
  useEffect(
    () =>
      (
        navigation as never as { addListener?: (event: string, run: () => void) => () => void }
      ).addListener?.('tabPress', () => {
        // Without a target, a stack at its first screen would pass the action on to the stack around it.
        if (navigation.isFocused() && navigation.getState().index > 0) {
          navigation.dispatch({ ...StackActions.popToTop(), target: stackKey });
        }
      }),
    [navigation, stackKey],
  );

  return render(<Pages entries={entriesOf(routes, routes[index]!.key, descriptors)} />);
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
  // The content of a tab is created when the tab is first opened, and then kept.
  if (!seen.includes(current)) setSeen([...seen, current]);

  const opened = routes.filter(({ key }) => seen.includes(key));
  return render(
    <View style={styles.pages}>
      <Pages entries={entriesOf(opened, current, descriptors)} />
      {tabBar({ state, navigation })}
    </View>,
  );
}

export const createStack = createNavigatorFactory(StackNavigator as never);
export const createTabs = createNavigatorFactory(TabsNavigator as never);

const styles = StyleSheet.create({
  pages: { flex: 1 },
  // Invisible and out of reach, but with its layout, so that it can come back at once.
  covered: { contentVisibility: 'hidden', zIndex: -1 } as object,
});
