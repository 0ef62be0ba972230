import { useEffect, useEffectEvent } from 'react';

import type { WebFrameProps } from './WebFrame';

/** A page of another site keeps its address to itself; the browser then throws. */
function addressIn(frame: HTMLIFrameElement) {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

/** A web page inside the app. Only addresses of the app's own site can be told. */
export function WebFrame({ address, onAddress, onLoaded, onFailed }: WebFrameProps) {
  const fail = useEffectEvent(() => onFailed?.());

  // A frame does not say that its page cannot be reached, so that is tried beside it.
  useEffect(() => {
    const trial = new AbortController();
    fetch(address, { method: 'HEAD', mode: 'no-cors', signal: trial.signal }).catch(() => {
      if (!trial.signal.aborted) fail();
    });
    return () => trial.abort();
  }, [address]);

  return (
    <iframe
      title="Web page"
      src={address}
      onLoad={({ currentTarget }) => {
        onLoaded?.();
        const shown = addressIn(currentTarget);
        if (shown) onAddress?.(shown);
      }}
      style={{ flex: 1, border: 0 }}
    />
  );
}
