import { randomBytes } from 'node:crypto';

import type { SignOnService } from '#/api/signOnApi';
import type { Implementation } from '../service';

const token = () => randomBytes(16).toString('hex');

/** Signs in the user of the session token. A user named in the body is ignored. */
export const signOnService: Implementation<SignOnService> = {
  tarvoByPassLogin: (call) => ({
    token: call.state.signOn('miniMarket', call.person, call.session),
  }),
  tarvoByPassBEXALogin: (call) => ({
    token: call.state.signOn('bexaMarket', call.person, call.session),
    email: call.person.user.email,
  }),
  loginZuno: (call) => ({
    code: 27001,
    data: { code: 1807, response: { email: call.person.user.email, Hash: token() } },
  }),
  loginZunoPointEngine: (call) => ({
    data: { accessToken: call.state.signOn('pointsEngine', call.person, call.session) },
  }),
};
