import { AppConfig } from '#/config/appConfig';
import type { FaceScan } from './faceMatch';

/** A browser has no such component. With the stand-in back end, a question takes its place. */
export async function scanFace(): Promise<FaceScan> {
  if (!AppConfig.ekyc.isStandIn) return { outcome: 'failed', reason: 'No face match' };
  const isMatched = window.confirm('Test face match: is this the person on the document?');
  return { outcome: 'done', result: { isMatched } };
}
