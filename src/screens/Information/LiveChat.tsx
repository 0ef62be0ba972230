import { useState } from 'react';

import { device } from '#/api/device';
import { informationApi } from '#/api/informationApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { WebPage } from '#/components/frames/WebPage';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { openOutside } from '#/hooks/openOutside';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { root } from '#/store/actions';
import { refusalText } from '#/utils/messages';
import { chatFor, isChatPage } from './chatPage';

/** Fixes the scale of the page. Otherwise the page zooms in when a field gets the focus. */
const keepScale = `
(() => {
  const scale = document.createElement('meta');
  scale.name = 'viewport';
  scale.content = 'initial-scale=1.0, maximum-scale=1.0, user-scalable=0';
  document.head.append(scale);
})()`;

/** The live support, whose assistant is called Mira. Links to other sites open outside the app. */
export function LiveChat() {
  const { osType } = device;
  const token = useAppSelector((state) => state.auth.login?.token);
  const iconShows = useAppSelector((state) => state.root.isLiveChatShowGlobal);
  const dispatch = useAppDispatch();
  useOnFocus(() => {
    if (iconShows) dispatch(root.updateIsLiveChatShowGlobal(false));
  });

  // Made once, with the token of that moment: a renewed token must not restart the conversation.
  const [chat, setChat] = useState<ReturnType<typeof chatFor>>();
  const [open, opening, failure] = useTask(
    async () => {
      const answer = await informationApi.getLiveChatUrl({ platform: osType });
      const { url, domain } = answer.data ?? answer;
      // The page itself shows the reason. A `Refusal` would open a dialog, too.
      if (!url) throw new Error(refusalText(answer));
      setChat(chatFor(url, domain, token));
    },
    { onFailure: 'quiet' },
  );
  useOnOpen(() => void open());

  if (!chat) {
    return (
      <Screen header={<Header tx="LiveChat" />} busy={opening}>
        {failure && !opening && <LoadFailed text={failure} onRetry={() => void open()} />}
      </Screen>
    );
  }
  const mayOpen = (address: string) => {
    if (address === chat.address || isChatPage(address, chat.domain)) return true;
    void openOutside(address);
    return false;
  };
  return (
    <WebPage
      tx="LiveChat"
      address={chat.address}
      mayOpen={mayOpen}
      script={`${chat.script ?? ''};${keepScale}`}
    />
  );
}
