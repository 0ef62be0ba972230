import { account } from './account';
import { bexa } from './bexa';
import { billing } from './billing';
import { dashboard } from './dashboard';
import { dataplan } from './dataplan';
import { lifestyle } from './lifestyle';
import { line } from './line';
import { notification } from './notification';
import { payment } from './payment';
import { pin } from './pin';
import { rebate } from './rebate';
import { selfcare } from './selfcare';
import { profile } from './profile';
import { selfcareprofile } from './selfcareprofile';
import { session } from './session';
import { signon } from './signon';
import { superapp } from './superapp';
import { zunopoint } from './zunopoint';

/** Every service by the group under which the app calls it; the lifestyle market's is its version. */
export const services = {
  account,
  bexa,
  billing,
  dashboard,
  dataplan,
  line,
  notification,
  payment,
  pin,
  rebate,
  selfcare,
  profile,
  selfcareprofile,
  session,
  signon,
  superapp,
  v1: lifestyle,
  zunopoint,
};
