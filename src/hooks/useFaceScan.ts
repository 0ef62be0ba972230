import { useRef, useState } from 'react';

import { type FaceScan, scanFace } from '#/platform/faceMatch';

/** Scans the user's face, one scan at a time. */
export function useFaceScan(): [scan: () => Promise<FaceScan | undefined>, scanning: boolean] {
  const running = useRef(false);
  const [scanning, setScanning] = useState(false);

  const scan = async () => {
    if (running.current) return undefined;
    running.current = true;
    setScanning(true);
    const ended = await scanFace().catch((reason): FaceScan => ({ outcome: 'failed', reason }));
    running.current = false;
    setScanning(false);
    return ended;
  };
  return [scan, scanning];
}
