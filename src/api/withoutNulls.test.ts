import { withoutNulls } from './withoutNulls';

test('what is missing is left out, but a text that says something by being empty stays', () => {
  const answer = {
    ContractEnd: {},
    wallet: null,
    list: [null, { name: null }],
    next: { page: 2, filter: null },
  };
  expect(withoutNulls(['ContractEnd'])({ data: answer })).toEqual({
    data: { ContractEnd: '', list: [{}], next: { page: 2, filter: null } },
  });
});
