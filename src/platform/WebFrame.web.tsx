import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { WebFrameProps } from './WebFrame';

/** Returns the page in a frame. For a page of another site the browser throws, and this returns undefined. */
function ownPage(frame: HTMLIFrameElement) {
  try {
    const { location, document, window } = frame.contentWindow as Window & typeof globalThis;
    return { address: location.href, title: document.title, run: window.eval };
  } catch {
    return undefined;
  }
}

/** Opens the address with the fields of a form. The answer shows in the frame with the name `target`. */
function submit(action: string, target: string, fields: Record<string, string>) {
  const form = document.createElement('form');
  Object.assign(form, { action, target, method: 'post', hidden: true });
  for (const [name, value] of Object.entries(fields)) {
    const field = document.createElement('input');
    Object.assign(field, { name, value });
    form.append(field);
  }
  document.body.append(form);
  form.submit();
  form.remove();
}

let frames = 0;
const nextName = () => `frame-${frames++}`;

/** A web page inside the app. The app can only read pages of its own site. */
export function WebFrame(props: WebFrameProps) {
  const { address, post, camera, script, mayOpen, onAddress, onMessage, onLoaded } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  // A form finds the frame by the name that it had when it was created, so the name never changes.
  const [name] = useState(nextName);
  const fail = useEffectEvent(() => props.onFailed?.());
  const hear = useEffectEvent((event: MessageEvent) => {
    if (event.source === frame.current?.contentWindow && typeof event.data === 'string') {
      onMessage?.(event.data);
    }
  });

  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const open = useEffectEvent(() => {
    if (post) submit(address, name, post);
  });
  useEffect(() => {
    open();
    // A frame does not report that its page can't be reached, so a separate request tests this.
    const trial = new AbortController();
    fetch(address, { method: 'HEAD', mode: 'no-cors', signal: trial.signal }).catch(() => {
      if (!trial.signal.aborted) fail();
    });
    return () => trial.abort();
  }, [address]);

  return (
    <iframe
      ref={frame}
      name={name}
      title="Web page"
      src={post ? 'about:blank' : address}
      allow={camera ? 'camera; microphone' : undefined}
      onLoad={({ currentTarget }) => {
        const page = ownPage(currentTarget);
        if (page?.address === 'about:blank') return;
        onLoaded?.();
        if (!page) return;
        if (mayOpen?.(page.address) === false) return;
        onAddress?.(page.address, page.title);
        if (script) page.run(script);
      }}
      style={{ flex: 1, border: 0 }}
    />
  );
}
