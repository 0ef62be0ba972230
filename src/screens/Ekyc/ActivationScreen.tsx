import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';

import { Button } from '#/components/Button';
import type { StoreAlertsProps } from '#/components/dialogs/StoreAlerts';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useText } from '#/hooks/useText';
import type { TextKey, Wording } from '#/i18n/types';

interface Props {
  tx?: TextKey;
  title?: string;
  /** A line under the title that says what to do here. */
  text?: string;
  onNext?: () => void;
  /** The caption of the button: a text key, or the text itself. */
  next?: Wording;
  disabled?: boolean;
  alerts?: StoreAlertsProps;
  /** Gives the header a light background in place of the dark one. */
  band?: 'none';
  scroller?: Ref<ScrollView>;
  children?: ReactNode;
}

/** The frame of each step of a SIM activation: a header, the content, and the button to the next step. */
export function ActivationScreen(props: Props) {
  const { tx, title, text, onNext, next = 'NextButton', disabled, alerts } = props;
  const translate = useText();
  const busy = useStoreBusy();
  return (
    <Screen
      header={<Header tx={tx} title={title} band={props.band ?? 'gradient'} />}
      busy={busy}
      alerts={alerts}
      scroller={props.scroller}
      footer={
        onNext && (
          <Button text={translate(next)} icon="arrowRight" disabled={disabled} onPress={onNext} />
        )
      }
    >
      {text && <Text>{text}</Text>}
      {props.children}
    </Screen>
  );
}
