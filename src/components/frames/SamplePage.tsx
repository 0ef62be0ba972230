import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { type Fact, Facts } from '#/components/lists/Facts';
import { RoundButton } from '#/components/RoundButton';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey, Wording } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { Header } from './Header';
import { Screen } from './Screen';

interface Field {
  tx: TextKey;
  hint?: Wording;
  /** Shown under the field. */
  note?: TextKey;
  /** For a value that will be chosen, not typed: a disabled box for each part of it. */
  choices?: readonly TextKey[];
}

interface SampleButton {
  tx: TextKey;
  onPress?: () => void;
  preset?: 'secondary' | 'danger';
  /** Makes the button round. */
  icon?: IconName;
}

interface Props {
  tx?: TextKey;
  /** A title that shows unchanged. */
  title?: string;
  /** Sample values. */
  rows?: readonly Fact[];
  /** The captions of disabled buttons under the rows. */
  links?: readonly TextKey[];
  /** Fields that the user can type into. Nothing is saved. */
  fields?: readonly Field[];
  buttons?: readonly SampleButton[];
}

/** Shows how a future feature will look. The page sends and saves nothing. */
export function SamplePage(props: Props) {
  const { tx, title, rows = [], links = [], fields = [], buttons = [] } = props;
  const translate = useText();
  const [typed, setTyped] = useState<Record<string, string>>({});
  return (
    <Screen
      header={<Header tx={tx} title={title} />}
      footerGround={buttons.some(({ icon }) => icon) ? colors.page : undefined}
      footer={
        buttons.length > 0 &&
        buttons.map(({ tx, icon, preset, onPress }) =>
          icon ? (
            <RoundButton key={tx} label={tx} icon={icon} disabled={!onPress} onPress={onPress} />
          ) : (
            <Button key={tx} tx={tx} preset={preset} disabled={!onPress} onPress={onPress} />
          ),
        )
      }
    >
      {rows.length > 0 && (
        <Card>
          <Facts rows={rows} />
          {links.length > 0 && (
            <View style={styles.links}>
              {links.map((link) => (
                <Button key={link} tx={link} small preset="soft" disabled />
              ))}
            </View>
          )}
        </Card>
      )}
      {fields.map((field) =>
        field.choices ? (
          <View key={field.tx} style={styles.field}>
            <Text tx={field.tx} preset="label" />
            <View style={styles.choices}>
              {field.choices.map((choice) => (
                <View key={choice} style={styles.choice}>
                  <Select
                    disabled
                    placeholder={translate(choice)}
                    choices={[]}
                    onChange={() => {}}
                  />
                </View>
              ))}
            </View>
          </View>
        ) : (
          <TextField
            key={field.tx}
            tx={field.tx}
            placeholder={field.hint && translate(field.hint)}
            hint={field.note && translate(field.note)}
            value={typed[field.tx] ?? ''}
            onChangeText={(value) => setTyped({ ...typed, [field.tx]: value })}
          />
        ),
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  field: { gap: 6 },
  choices: { flexDirection: 'row', gap: space.m },
  choice: { flexGrow: 1 },
});
