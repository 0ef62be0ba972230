import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Text } from '#/components/Text';
import { space, usePalette } from '#/components/theme';

interface Props {
  steps: readonly { title: string; chosen?: string }[];
  /** The position of the open step. */
  step: number;
  onClick: (step: number) => void;
}

/** The steps of a purchase side by side. The closed steps show the user's choices. */
export function StepBar({ steps, step, onClick }: Props) {
  const { accent, inkSoft } = usePalette();
  const { width } = useWindowDimensions();
  const share = [0.35, 0.3][steps.length - 1] ?? 0.25;
  return (
    <View role="tablist" style={styles.bar}>
      {steps.map(({ title, chosen }, at) => {
        const active = at === step;
        return (
          <Touchable
            key={title}
            role="tab"
            aria-selected={active}
            onPress={() => onClick(at)}
            style={styles.step}
          >
            <Text preset={active ? 'strong' : 'small'} color={active ? accent : inkSoft} center>
              {title}
            </Text>
            {active ? (
              <View style={[styles.line, { width: width * share, backgroundColor: accent }]} />
            ) : (
              !!chosen && (
                <Text preset="label" color={accent} numberOfLines={1}>
                  {chosen}
                </Text>
              )
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: space.s },
  step: { flex: 1, minHeight: 56, alignItems: 'center', gap: space.xs },
  line: { height: 4, maxWidth: '100%', borderRadius: 2 },
});
