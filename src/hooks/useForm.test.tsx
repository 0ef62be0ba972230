import { act } from 'react';

import { tryHook } from './tryHook';
import { hasEntries, useForm } from './useForm';

test('a screen has entries from the first change until it closes', () => {
  const page = tryHook(() => useForm({ name: '' }), undefined, 'RefundForm');
  expect(hasEntries('RefundForm')).toBe(false);
  act(() => page.now.change({ name: 'Siti' }));
  expect(hasEntries('RefundForm')).toBe(true);
  page.close();
  expect(hasEntries('RefundForm')).toBe(false);
});
