import type { RebateService } from '#/api/rebateApi';
import { type Call, type Implementation, Refused } from '../service';

/** The caller's own identity card; any other is refused. */
function ownCard(call: Call, ic_no?: string) {
  const own = call.person.lines.some((line) => call.state.lines.get(line)?.subscriberId === ic_no);
  if (!own) throw new Refused(403, 'This record does not belong to your account.');
  return call.person;
}

/** People with many lines have registered, and their registration is under review; one line is too few. */
export const rebate: Implementation<RebateService> = {
  checkRegistrationEligibility(call, { ic_no }) {
    const { lines } = ownCard(call, ic_no);
    if (lines.length > 2) return { RespData: { ResponseCode: 'BPR02' } };
    const code = lines.length === 2 ? 'BPR00' : 'BPR01';
    return { RespData: { ResponseCode: code, Details: { Counter: 12 } } };
  },

  checkSubscriberStatus(call, { ic_no }) {
    ownCard(call, ic_no);
    return { RespData: { ResponseCode: 'CDB01' } };
  },
};
