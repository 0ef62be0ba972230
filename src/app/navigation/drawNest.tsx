import { NavigationContext, type ParamListBase, type RouteProp } from '@react-navigation/native';
import { type ComponentType, type ReactNode, use } from 'react';

import { Guarded } from '#/components/frames/Guarded';
import { EnclosingEntry } from '#/hooks/navigation';
import type { Params } from '#/utils/navigationService';
import { createStack, createTabs } from './navigators';
import type { Nest, Screen, Stack, Tabs } from '#/utils/routeTable';
import { TabBar } from './TabBar';
import { SwipeBetweenTabs } from './SwipeBetweenTabs';

interface NestProps {
  route?: RouteProp<ParamListBase>;
}

/** The component of a navigator of the route table. Its screens draw their own headers. */
export const drawNest = (nest: Nest): ComponentType<NestProps> =>
  nest.kind === 'tabs' ? drawTabs(nest) : drawStack(nest);

/** Screens inside a navigator can read the params of the entry that holds it. */
function Enclosed({ route, children }: NestProps & { children: ReactNode }) {
  const navigation = use(NavigationContext);
  const entry = {
    params: (route?.params ?? {}) as Params,
    setParams: (params: Params) => navigation?.setParams(params),
  };
  return <EnclosingEntry value={entry}>{children}</EnclosingEntry>;
}

/** A route shows a screen, loaded when first opened, or a navigator of its own. */
const content = (route: Screen | Nest) =>
  typeof route === 'function'
    ? { getComponent: route }
    : { component: drawNest(route) as ComponentType };

function drawStack(nest: Stack) {
  const { Navigator, Screen } = createStack();
  const screens = Object.entries(nest.routes).map(([name, route]) => (
    <Screen key={name} name={name} {...content(route)} />
  ));
  return function StackNest(props: NestProps) {
    return (
      <Enclosed {...props}>
        <Navigator
          initialRouteName={nest.initial}
          // As a modal iOS would show a sheet, which is neither as high as the window nor under what lies over it.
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
