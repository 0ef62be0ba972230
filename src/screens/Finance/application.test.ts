import { emptyApplication, applicationProblems } from './application';

const complete = {
  name: 'Aisyah Rahman',
  nric: '0 90512 10 5566',
  mobilePhone: '123456789',
  email: 'aisyah@example.com',
  income: 'RM24,000 - RM47,999',
  checked: true,
};

const wrong = (changes: object) =>
  Object.values(applicationProblems({ ...complete, ...changes })).filter(Boolean);

test.each([
  [{}, []],
  [{ nric: '09051210556' }, ['must be 12 digits']],
  [{ nric: '900512-10-5566' }, ['no symbol and no alphabet, but must be 12 digits']],
  [{ mobilePhone: '1234567890' }, []],
  [{ mobilePhone: '12345678' }, ['Phone number is not valid']],
  [{ mobilePhone: '12345678901' }, ['Phone number is not valid']],
  [{ email: 'aisyah@example' }, ['Please enter a valid email']],
  [
    emptyApplication,
    [
      'Please enter your name',
      'must be 12 digits',
      'Please enter your mobile phone',
      'Please enter your email',
      'Please enter your yearly income',
    ],
  ],
])('an application with %p has the problems %p', (changes, problems) =>
  expect(wrong(changes)).toEqual(problems),
);
