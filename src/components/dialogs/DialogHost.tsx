import { useObserved } from '#/hooks/useObserved';
import { useText } from '#/hooks/useText';
import { dialogs } from '#/utils/dialog';
import { SimpleAlert, SimpleAlertStatus } from './SimpleAlert';

/** Draws the dialog that `ask` has opened, over every screen. */
export function DialogHost() {
  const current = useObserved(dialogs);
  const translate = useText();
  const { question } = current ?? {};
  const answer = (button: number) => current?.answer(button);
  return (
    <SimpleAlert
      isOpen={!!current}
      questionId={current?.id}
      status={question?.kind && SimpleAlertStatus[question.kind]}
      image={question?.image}
      title={question?.title}
      subTitle={question?.text}
      extraComponent={question?.extra}
      buttonsYesNo={(question?.buttons ?? [translate('OK')]).map((title) => ({ title }))}
      yesAction={() => answer(0)}
      noAction={() => answer(1)}
      closeAction={question?.close ? () => answer(-1) : undefined}
      backButtonClose={question?.close}
      onClosed={() => answer(-1)}
      appColors={
        question?.color
          ? { mainColor: question.color, buttonBackgroundColor: question.color }
          : undefined
      }
    />
  );
}
