import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';

import { Button } from '#/components/Button';
import type { StoreAlertsProps } from '#/components/dialogs/StoreAlerts';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

interface Props {
  tx?: TextKey;
  title?: string;
  /** A line under the title that says what to do here. */
  text?: string;
  onNext?: () => void;
  /** What the way on is called, by key or as it is. */
  next?: TextKey | (string & {});
  disabled?: boolean;
  alerts?: StoreAlertsProps;
  onSuccess?: () => void;
  busy?: boolean;
  /** The ground of the head, where it is not the dark one. */
  band?: 'none';
  scroller?: Ref<ScrollView>;
  children?: ReactNode;
}

/** The frame of each step of a SIM activation: what it is, its content, and the way on. */
export function ActivationScreen(props: Props) {
  const { tx, title, text, onNext, next = 'NextButton', disabled, alerts, onSuccess } = props;
  const translate = useText();
  const working = useAppSelector((state) => state.common.isLoading);
  return (
    <Screen
      header={<Header tx={tx} title={title} band={props.band ?? 'gradient'} />}
      busy={working || props.busy}
      alerts={alerts}
      onSuccess={onSuccess}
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
