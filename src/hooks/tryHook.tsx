import { NavigationRouteContext } from '@react-navigation/native';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';

import { createAppStore, getStore } from '#/store/store';

/**
 * Only for tests: runs a hook in a page. `now` is what the hook has returned last. `draw` runs the hook again with
 * another value. `screen` is the name of the page, for a hook that needs one.
 */
export function tryHook<Result, Value = undefined>(
  useHook: (value: Value) => Result,
  first?: NoInfer<Value>,
  screen?: string,
) {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const store = getStore() ?? createAppStore();
  const root = createRoot(document.createElement('div'));
  const Page = ({ value }: { value: Value }) => {
    page.now = useHook(value);
    return null;
  };
  const page = {
    now: undefined as never as Result,
    draw: (value: Value) =>
      act(() =>
        root.render(
          <Provider store={store}>
            <NavigationRouteContext value={screen ? { key: screen, name: screen } : undefined}>
              <Page value={value} />
            </NavigationRouteContext>
          </Provider>,
        ),
      ),
    close: () => act(() => root.unmount()),
  };
  page.draw(first as Value);
  return page;
}
