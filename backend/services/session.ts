/*
 * Keeps sessions and devices up to date and answers the app's version, maintenance and profile
 * requests. Devices and sessions live in the shared `state`, and the token methods change them
 * there. Several other handlers return a fixed answer and touch no state.
 */
import { randomUUID } from 'node:crypto';

import type { SessionService } from '#/api/sessionApi';
import { visibleLine } from '../lines/lines';
import { Refused } from '../refused';
import type { Implementation } from '../service';

export const sessionService: Implementation<SessionService> = {
  Maintenance: () => ({ message: 9063 }),
  checkVersion: () => ({ messages: 8332 }),
  getVersionInfo: () => ({ code: 1000, status: 1 }),

  setDeviceToken({ state, person }, { msisdn, device_token }) {
    if (msisdn !== person.user.MSISDN) return { status: 0, message: 'The main line is missing.' };
    // A device token that is registered again keeps its list of messages; a new one starts with an
    // empty list.
    const messages = state.devices.get(device_token)?.messages ?? [];
    state.devices.set(device_token, { person, messages });
    return { status: 1 };
  },
  removeDeviceToken({ state }, { device_token }) {
    state.devices.delete(device_token);
    return { status: 1 };
  },

  refreshToken({ state }, { refresh_token }) {
    // The sessions are keyed by access token, so the refresh token has to be searched for. Expiry
    // is not compared here: a session that has run out can still be renewed while it is in the
    // map, but a closed one cannot.
    const open = [...state.sessions.values()].find((one) => one.refreshToken === refresh_token);
    if (!open) throw new Refused(401, 'Your session has expired. Please login again.');
    // With 'extends' the access token stays the same and gets another hour. Otherwise
    // `renewSession` replaces it and the old one stops working at once, while the refresh token
    // stays the same.
    if (open.person.renewal === 'extends') {
      state.extendSession(open);
      return true;
    }
    const { token: accessToken, refreshToken } = state.renewSession(open);
    return {
      status: true,
      data: { status: true, data: { accessToken, tokenType: 'email', refreshToken } },
    };
  },
  sendPageTrack: () => null,
  newcreateSession: () => ({ code: 19079, data: { session_id: randomUUID() } }),
  updateSession: () => ({ status: 1 }),
  getVersion: () => ({ status: true }),
  getMaintenance: () => ({ status: false }),
  getProfile({ person: { user } }) {
    const number = { msisdn: user.MSISDN, profile_id: user.profileId };
    return { status: true, data: { user, kestrel: { number } } };
  },
  subscriberProfile(call, { msisdn }) {
    const line = call.state.lines.get(msisdn);
    // The outer status is true even for an unknown number; the inner one tells whether the line
    // was found.
    const data = line
      ? { status: true, data: visibleLine(call, line) }
      : { status: false, message: 'This is not a TARVO number.' };
    return { status: true, data };
  },
  getSpecialEvents: () => ({ data: { status: false } }),
};
