import { useState } from 'react';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { TextField } from '#/components/fields/TextField';
import { type Fact, Facts } from '#/components/lists/Facts';
import { Text } from '#/components/Text';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { Header } from './Header';
import { Screen } from './Screen';

interface Props {
  tx: TextKey;
  /** A few lines under the title. */
  text?: string;
  /** Values that only show how the page is going to look. */
  rows?: readonly Fact[];
  /** Fields that can be typed into and keep nothing. */
  fields?: readonly { tx: TextKey; hint?: TextKey }[];
  buttons?: readonly { tx: TextKey; onPress?: () => void; preset?: 'secondary' | 'danger' }[];
}

/** A page that stands for a feature to come: it shows, and changes nothing. */
export function SamplePage({ tx, text, rows = [], fields = [], buttons = [] }: Props) {
  const translate = useText();
  const [typed, setTyped] = useState<Record<string, string>>({});
  return (
    <Screen
      header={<Header tx={tx} />}
      footer={
        buttons.length > 0 &&
        buttons.map((button) => (
          <Button
            key={button.tx}
            tx={button.tx}
            preset={button.preset}
            disabled={!button.onPress}
            onPress={button.onPress}
          />
        ))
      }
    >
      {text && <Text>{text}</Text>}
      {rows.length > 0 && (
        <Card>
          <Facts rows={rows} />
        </Card>
      )}
      {fields.map((field) => (
        <TextField
          key={field.tx}
          tx={field.tx}
          placeholder={field.hint && translate(field.hint)}
          value={typed[field.tx] ?? ''}
          onChangeText={(value) => setTyped({ ...typed, [field.tx]: value })}
        />
      ))}
    </Screen>
  );
}
