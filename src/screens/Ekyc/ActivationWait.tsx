import { StyleSheet, View } from 'react-native';

import { GoBackArrowHeader } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Spinner } from '#/components/lists/Spinner';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { createProfileRequest } from '#/store/actions';

/** Shown while the subscriber's profile is created. The store's effect then opens the next screen. */
export function ActivationWait() {
  const dispatch = useAppDispatch();
  const { ekcdata } = useParams<{ ekcdata: object }>();
  useOnOpen(() => {
    if (ekcdata) dispatch(createProfileRequest(ekcdata));
  });
  return (
    <Screen header={<GoBackArrowHeader />}>
      <View style={styles.middle}>
        <IconDisc name="clock" size={112} iconSize={56} />
        <View style={styles.texts}>
          <Text preset="heading" role="heading" center>
            This process will take a bit longer{'\n'}Please be patient.
          </Text>
          <Text color={colors.inkSoft} center>
            {"Please don't kill your app!"}
          </Text>
        </View>
        <Spinner size="large" />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xxl },
  texts: { gap: space.m },
});
