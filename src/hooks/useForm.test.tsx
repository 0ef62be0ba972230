import { act } from 'react';

import { tryHook } from './tryHook';
import { hasEntries, useForm } from './useForm';
import { useSuccess } from './useSuccess';

test('a screen has entries from the first change until they are saved or it closes', () => {
  const useBoth = () => ({ ...useForm({ name: '' }), succeed: useSuccess() });
  const page = tryHook(useBoth, undefined, 'RefundForm');
  expect(hasEntries('RefundForm')).toBe(false);
  act(() => page.now.change({ name: 'Siti' }));
  expect(hasEntries('RefundForm')).toBe(true);
  act(() => void page.now.succeed('RequestAccepted'));
  expect(hasEntries('RefundForm')).toBe(false);
  act(() => page.now.change({ name: 'Siti Nur' }));
  expect(hasEntries('RefundForm')).toBe(true);
  page.close();
  expect(hasEntries('RefundForm')).toBe(false);
});
