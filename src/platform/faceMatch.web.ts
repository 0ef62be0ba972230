import { AppConfig } from '#/config/appConfig';
import type { FaceScan } from './faceMatch';

/** A browser has no such component. One that speaks to the stand-in back end asks in its place. */
export async function scanFace(): Promise<FaceScan> {
  if (!AppConfig.ekyc.isStandIn) return { outcome: 'failed', reason: 'No face match' };
  const isMatched = window.confirm('Test face match: is this the person on the document?');
  return { outcome: 'done', result: { isMatched } };
}
