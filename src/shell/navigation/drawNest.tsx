import { NavigationContext, type ParamListBase, type RouteProp } from '@react-navigation/native';
import { type ComponentType, type ReactNode, use } from 'react';

import { Guarded } from '#/components/frames/Guarded';
import { EnclosingEntry } from '#/hooks/navigation';
import type { Params } from '#/utils/navigationService';
import type { Nest, ScreenLoader, Stack, Tabs } from '#/utils/routeTable';
import { createStack, createTabs } from './navigators';
import { SwipeBetweenTabs } from './SwipeBetweenTabs';
import { TabBar } from './TabBar';

interface NestProps {
  route?: RouteProp<ParamListBase>;
}

/** Returns the component for a navigator of the route table. Its screens draw their own headers. */
export const drawNest = (nest: Nest): ComponentType<NestProps> =>
  nest.kind === 'tabs' ? drawTabs(nest) : drawStack(nest);

/** Lets the screens inside a navigator read the params of the route around it. */
function Enclosed({ route, children }: NestProps & { children: ReactNode }) {
  const navigation = use(NavigationContext);
  const entry = {
    params: (route?.params ?? {}) as Params,
    setParams: (params: Params) => navigation?.setParams(params),
  };
  return <EnclosingEntry value={entry}>{children}</EnclosingEntry>;
}

/** A route is either a screen, loaded when it is first opened, or another navigator. */
const content = (route: ScreenLoader | Nest) =>
  typeof route === 'function'
    ? { getComponent: route }
    : { component: drawNest(route) as ComponentType };

function drawStack(nest: Stack) {
  const { Navigator, Screen } = createStack();
  const screens = Object.entries(nest.routes).map(([name, route]) => (
    <Screen
      key={name}
      name={name}
      options={'rises' in route ? { animation: 'slide_from_bottom' } : undefined}
      {...content(route)}
    />
  ));
  return function StackNest(props: NestProps) {
    return (
      <Enclosed {...props}>
        <Navigator
          initialRouteName={nest.initial}
          // Not a modal: iOS would show it as a sheet, which is lower than the window and covers the
          // overlays.
          screenOptions={{
            headerShown: false,
            animation: nest.modal ? 'slide_from_bottom' : 'default',
          }}
          screenLayout={({ children }) => <Guarded>{children}</Guarded>}
        >
          {screens}
        </Navigator>
      </Enclosed>
    );
  };
}

function drawTabs(nest: Tabs) {
  const { Navigator, Screen } = createTabs();
  const screens = Object.entries(nest.routes).map(([name, tab]) => (
    <Screen key={name} name={name} {...content(tab.content)} />
  ));
  return function TabsNest(props: NestProps) {
    return (
      <Enclosed {...props}>
        <Navigator
          initialRouteName={nest.initial}
          backBehavior="initialRoute"
          screenOptions={{ headerShown: false, animation: 'shift' }}
          tabBar={(bar) => <TabBar {...bar} nest={nest} />}
          screenLayout={({ children }) => (
            <SwipeBetweenTabs nest={nest}>
              <Guarded>{children}</Guarded>
            </SwipeBetweenTabs>
          )}
        >
          {screens}
        </Navigator>
      </Enclosed>
    );
  };
}
