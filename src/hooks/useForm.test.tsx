import { NavigationRouteContext } from '@react-navigation/native';
import { act } from 'react';
import { createRoot } from 'react-dom/client';

import { hasEntries, useForm } from './useForm';

test('a screen has entries from the first change until it closes', () => {
  (globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = true;
  let type = () => {};
  const Form = () => {
    const { change } = useForm({ name: '' });
    type = () => change({ name: 'Siti' });
    return null;
  };
  const page = createRoot(document.createElement('div'));
  const route = { key: '1', name: 'RefundForm' };
  act(() =>
    page.render(
      <NavigationRouteContext value={route}>
        <Form />
      </NavigationRouteContext>,
    ),
  );
  expect(hasEntries('RefundForm')).toBe(false);
  act(() => type());
  expect(hasEntries('RefundForm')).toBe(true);
  act(() => page.unmount());
  expect(hasEntries('RefundForm')).toBe(false);
});
