import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ProfileAddress, SuperAppUser } from '#/api/authApi';
import { profileApi, type ProfileAnswerRecord as Answers } from '#/api/profileApi';
import { selfcareProfileApi } from '#/api/selfcareProfileApi';
import { Button, IconButton, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { TextField } from '#/components/fields/TextField';
import { HeaderDetailProfileGradient } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Avatar } from '#/components/pictures/Avatar';
import { Icon } from '#/components/pictures/Icon';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, space, touch } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useBackKey } from '#/hooks/useBackKey';
import { useCopy } from '#/hooks/useCopy';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { refreshPerson } from '#/store/person';
import { currentUser } from '#/store/selectors';
import { hasCode } from '#/utils/values';
import { useProfileAnswer } from '../Profile/useProfileAnswer';
import { ProfileAnswers } from './ProfileAnswers';

/** Returns an empty text for a missing name. Earlier versions stored such a name as one of these two texts. */
const given = (text?: string) =>
  text && text !== ' ' && text !== 'undefined undefined' ? text : '';

/** The account settings of the earlier app, with its questions about the user. */
export function AccountSettings() {
  const router = useRouter();
  const translate = useText();
  const accept = useProfileAnswer();
  const [copy, copied] = useCopy();
  const { height } = useWindowDimensions();
  const person: Partial<SuperAppUser> = useAppSelector(currentUser) ?? {};
  const [firstName, setFirstName] = useState(person.firstName ?? '');
  const [lastName, setLastName] = useState(person.lastName ?? '');
  const [editing, setEditing] = useState(false);
  /** What the user has chosen since the record was read. */
  const [chosen, setChosen] = useState<Answers>({});
  const [billing, searching] = useBillingAddress(person.address);

  useBackKey(() => router.open('SuperMain'));
  /** Whether the record could be read. Only then is a missing answer known to be missing, and sent as null. */
  const [isRead, setIsRead] = useState(false);
  useOnFocus(async () => {
    const found = await refreshPerson();
    setIsRead(!!found);
    if (found) setChosen({});
  });

  const none = isRead ? null : undefined;
  const { ageGroup = none, gender = none, maritalStatus = none } = person;
  const { educationLevel = none, race = none } = person;
  const answers = { ageGroup, gender, maritalStatus, educationLevel, race, ...chosen };

  const [save, saving] = useTask(async () => {
    setEditing(false);
    const answer = await profileApi.userUpdateProfile({
      ...answers,
      userId: person.id,
      firstName: firstName || (person.firstName ?? ''),
      lastName: lastName || (person.lastName ?? ''),
    });
    accept(answer, 7076, 'Name field is required');
  });

  const named = given(person.firstName) && given(person.lastName);
  const name = named ? `${person.firstName} ${person.lastName}` : '';
  const referralCode = given(person.referralCode);
  const address = Array.isArray(person.address)
    ? billing
    : [person.address, person.city, person.postalCode];

  return (
    <Screen
      padded={false}
      busy={saving || searching}
      toast={copied && 'ReferralCopyToClipboard'}
      footer={<Button tx="SAVE" icon="arrowRight" onPress={() => void save()} />}
    >
      <HeaderDetailProfileGradient
        below={
          <View style={[styles.avatar, { height: height * 0.3 - touch }]}>
            <Avatar source={person.profileImage} size={112} />
          </View>
        }
      />
      <View style={styles.page}>
        {!!name && (
          <Text preset="title" role="heading">
            {name.toUpperCase()}
          </Text>
        )}
        <SectionTitle tx="PersonalDetails" />
        <Card>
          <Detail tx="Name" value={editing ? '' : name}>
            <IconButton
              icon="edit"
              size={20}
              color={colors.accent}
              label="Edit"
              about={translate('Name')}
              onPress={() => setEditing(true)}
            />
          </Detail>
          {editing && (
            <>
              <TextField
                placeholder={translate('FirstName')}
                value={firstName}
                onChangeText={setFirstName}
                autoComplete="given-name"
              />
              <TextField
                placeholder={translate('LastName')}
                value={lastName}
                onChangeText={setLastName}
                autoComplete="family-name"
              />
            </>
          )}
          <Detail tx="EmailAddress" value={person.email}>
            {person.emailVerified === 0 && <Icon name="shield" size={20} color={colors.success} />}
          </Detail>
          <Detail tx="MobileNumber" value={person.MSISDN} />
          {!!referralCode && (
            <Touchable onPress={() => void copy(referralCode)}>
              <Detail tx="ReferralCode" value={referralCode}>
                <Icon name="copy" size={20} color={colors.accent} />
              </Detail>
            </Touchable>
          )}
        </Card>
        <Card>
          <ProfileAnswers
            answers={answers}
            onAnswer={(answer) => setChosen({ ...chosen, ...answer })}
          />
          <Text tx="ProfileRemark" preset="tiny" />
        </Card>
        <SectionTitle tx="BillingAddress" />
        <Card>
          {address.map((line, at) => (
            <Text key={at}>{line}</Text>
          ))}
        </Card>
      </View>
    </Screen>
  );
}

/** Returns the billing address of an earlier profile. The profile has only ids of places, so their names are read. */
function useBillingAddress(
  address: SuperAppUser['address'],
): [lines: string[], searching: boolean] {
  const [lines, setLines] = useState<string[]>([]);
  const [search, searching] = useTask(
    async ({ street = '', city_id, postal_code = '' }: ProfileAddress) => {
      const { code, status, data } = await selfcareProfileApi.getCity({ id: city_id });
      const places =
        hasCode(code, 3017) && status && data
          ? [data.name, data.state.name, data.country.name]
          : [];
      setLines([street, [postal_code, places[0]].filter(Boolean).join(' '), ...places.slice(1)]);
    },
    { reads: true },
  );
  useOnOpen(() => {
    const billing = Array.isArray(address) && address.find((entry) => entry.address_type_id === 1);
    if (billing) void search(billing);
  });
  return [lines, searching];
}

interface DetailProps {
  tx: TextKey;
  value?: string;
  children?: React.ReactNode;
}

const Detail = ({ tx, value, children }: DetailProps) => (
  <View style={styles.row}>
    <View style={styles.grow}>
      <Text tx={tx} preset="small" />
      {!!value && <Text preset="strong">{value}</Text>}
    </View>
    <View style={styles.sign}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  // The head takes 30 % of the window.
  avatar: { justifyContent: 'flex-end', paddingHorizontal: space.l },
  page: { padding: space.l, paddingTop: space.s, gap: space.l },
  row: { minHeight: touch, flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  // As wide as a button, so that all icons are aligned.
  sign: { width: touch, alignItems: 'center' },
});
