import { account } from './account';
import { dashboard } from './dashboard';
import { pin } from './pin';
import { session } from './session';
import { signon } from './signon';
import { superapp } from './superapp';

/** Every service by the group under which the app calls it. */
export const services = { account, dashboard, pin, session, signon, superapp };
