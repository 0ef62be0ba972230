import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Touchable } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { Screen } from '#/components/frames/Screen';
import { Spinner } from '#/components/lists/Spinner';
import { Avatar } from '#/components/pictures/Avatar';
import { Icon } from '#/components/pictures/Icon';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { logoutRequest } from '#/store/actions';
import { refreshPerson } from '#/store/person';
import { currentUser, fullName, isSignedIn, shownNumber } from '#/store/selectors';
import { storage } from '#/store/storage';
import { confirm } from '#/utils/dialog';
import { isAnyUntold } from '#/utils/onePayment';

const sections: {
  title: TextKey;
  entries: [title: TextKey, icon: IconName, route: RouteName][];
}[] = [
  {
    title: 'MyAccount',
    entries: [
      ['ProfileDetails', 'person', 'ProfileDetailsSuperApp'],
      ['Security', 'key', 'SecuritySuperApp'],
    ],
  },
  {
    title: 'General',
    entries: [
      ['Settings', 'settings', 'SuperAppSetting'],
      ['Support', 'chat', 'SuperAppSupport'],
      ['Inviteafriend', 'personPlus', 'SuperAppInviteFriend'],
      ['Legalandpolicies', 'settings', 'SuperAppLegalandPolicies'],
    ],
  },
];

/** The signed-in user, and a menu for everything that belongs to the account. */
export function Profile() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const { top } = useSafeAreaInsets();
  const signedIn = useAppSelector(isSignedIn);
  const signingOut = useStoreBusy();
  const person = useAppSelector(currentUser);

  // Sends a guest to the sign-in at once. The timer waits until the tab has come to the front.
  useFocusEffect(
    useCallback(() => {
      if (signedIn) return;
      const timer = setTimeout(() => router.open('SuperAppLoginScreen'));
      return () => clearTimeout(timer);
    }, [signedIn, router]),
  );
  useOnFocus(() => {
    if (signedIn) void refreshPerson();
  });

  const signOut = async () => {
    const title = translate('Warning');
    const text = translate('LogoutWhileRunning');
    if (isAnyUntold() && !(await confirm({ kind: 'warning', title, text }))) return;
    void storage.remove('@search_Key');
    void storage.remove('searchResult');
    dispatch(logoutRequest());
  };

  if (!signedIn) {
    return (
      <View style={styles.waiting}>
        <Spinner size="large" />
      </View>
    );
  }
  const name = fullName(person);
  return (
    <Screen statusBar="dark" busy={signingOut}>
      <View style={[styles.person, { paddingTop: top + space.l }]}>
        <Avatar source={person?.profileImage} size={82} />
        <View style={styles.texts}>
          <Text preset="title" role="heading" numberOfLines={2}>
            {(person?.firstName && name) || translate('Welcome')}
          </Text>
          <Text color={colors.inkSoft}>{shownNumber(person)}</Text>
          <Touchable onPress={() => router.open('ProfileDetailsSuperApp')} style={styles.edit}>
            <Text tx="EditProfile" preset="strong" color={colors.accentInk} />
            <Icon name="triangleRight" size={14} color={colors.accentInk} filled />
          </Touchable>
        </View>
      </View>

      {sections.map(({ title, entries }) => (
        <View key={title} style={styles.section}>
          <SectionTitle tx={title} preset="label" style={styles.title} />
          <Card style={styles.menu}>
            {entries.map(([entry, icon, route]) => (
              <Row
                key={entry}
                title={translate(entry)}
                icon={icon}
                onPress={() => router.open(route)}
              />
            ))}
            {title === 'General' && (
              <Row
                title={translate('Logout')}
                icon="logout"
                color={colors.danger}
                onPress={signOut}
              />
            )}
          </Card>
        </View>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center', backgroundColor: colors.page },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  texts: { flex: 1 },
  edit: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: space.xs },
  section: { gap: space.s },
  title: { marginLeft: space.xs },
  menu: { gap: 0, paddingVertical: space.xs },
});
