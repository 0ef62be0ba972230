/*
 * Checks the daily limit and the ownership test of the free data against one state. The second
 * request must find what the first one recorded, and the identity card of another person's line
 * must throw instead of returning a code.
 */
import { Call } from '../service';
import { BackendState } from '../state';
import { rebateService } from './rebate';

const farid = '60198887777';
const kumar = '60165550001';

test('the free data of a day comes once, and only to whose identity card it is', () => {
  const state = new BackendState();
  const session = state.openSession(state.personByNumber(farid)!);
  const call = new Call(state, session.token, 'http://localhost:4000');
  const redeem = (of: string) =>
    rebateService.redeemData2GB(call, { ic_no: state.lines.get(of)!.subscriberId });

  expect(redeem(farid)).toMatchObject({ code: 16033, status: 1 });
  expect(redeem(farid)).toMatchObject({ code: 16034, status: 0 });
  expect(() => redeem(kumar)).toThrow('does not belong');
});
