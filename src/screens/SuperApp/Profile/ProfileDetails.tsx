import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { profileApi } from '#/api/profileApi';
import { uploadImage } from '#/api/uploadApi';
import { Button, IconButton, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { TextField } from '#/components/fields/TextField';
import { LoginTitleHeader } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Avatar } from '#/components/pictures/Avatar';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useNumberChange } from '#/hooks/useNumberChange';
import { type ChosenPicture, usePictureChoice } from '#/hooks/usePictureChoice';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { currentUser, fullName, shownNumber } from '#/store/selectors';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { updateMember } from './updateMember';
import { useProfileAnswer } from './useProfileAnswer';

export function ProfileDetails() {
  const router = useRouter();
  const translate = useText();
  const accept = useProfileAnswer();
  const choosePicture = usePictureChoice();
  const person = useAppSelector(currentUser);
  const [editing, setEditing] = useState(false);
  /** The names that the user has typed. For a name that wasn't changed, the stored one is shown. */
  const [typed, setTyped] = useState<{ firstName?: string; lastName?: string }>({});
  const firstName = typed.firstName ?? person?.firstName ?? '';
  const lastName = typed.lastName ?? person?.lastName ?? '';
  const lastField = useRef<TextInput>(null);
  const [choosing, setChoosing] = useState(false);
  /** The picture that was just chosen. Shown before it is stored. */
  const [chosen, setChosen] = useState<string>();

  /** Opens or closes the name fields. What was typed before is discarded, so that only visible names are saved. */
  const edit = (next: boolean) => {
    setTyped({});
    setEditing(next);
  };

  const [save, saving] = useTask(async () => {
    const answer = await profileApi.userUpdateProfile({ firstName, lastName });
    const user = accept(answer, 7076, 'Name field is required');
    edit(false);
    if (user) updateMember(user).catch(() => {});
  });

  const [storePicture, uploading] = useTask(async (picture: ChosenPicture) => {
    setChosen(picture.uri);
    const stored = await uploadImage(picture).catch(() => {
      throw new Refusal(translate('ErrorParsingImage'));
    });
    const profileImage = stored.postResponse.key.replace('/', '%2F');
    accept(await profileApi.userUpdateProfileImage({ profileImage }), 7091, 'Upload Image Failed');
    setChosen(undefined);
  });

  const [changePicture] = useTask(async (source: 'camera' | 'library') => {
    const picture = await choosePicture(source);
    if (picture) await storePicture(picture);
  });

  const [removePicture] = useTask(async () => {
    if (!person?.profileImage) throw new Refusal(translate('ProfilePictureNotFound'));
    const answer = await ask({
      title: translate('Confirm'),
      text: translate('AreYouSureDeleteProfilePicture'),
      buttons: [translate('Confirm'), translate('Cancel')],
    });
    if (answer !== 0) return;
    accept(await profileApi.removeProfileImage(), 7092, 'Remove Image Failed');
    setChosen(undefined);
  });

  const [changeNumber, sending] = useNumberChange();

  const name = fullName(person);
  return (
    <Screen
      header={<LoginTitleHeader title="Profile Details" />}
      busy={saving || uploading || sending}
      footer={<Button tx="SAVE" icon="arrowRight" onPress={() => void save()} />}
    >
      <Touchable onPress={() => setChoosing(true)} style={styles.avatar}>
        <View>
          <Avatar source={chosen ?? person?.profileImage} size={112} />
          <View style={styles.badge}>
            <Icon name="camera" size={18} color={colors.onNavy} />
          </View>
        </View>
        <Text preset="label" color={colors.accent} numberOfLines={1}>
          Edit Profile Picture
        </Text>
      </Touchable>

      <Card style={styles.details}>
        <Detail tx="Name" value={editing ? '' : name} onEdit={() => edit(!editing)} />
        {editing && (
          <View style={styles.names}>
            <TextField
              placeholder={translate('FirstName')}
              value={firstName}
              onChangeText={(text) => setTyped({ ...typed, firstName: text })}
              next={lastField}
              autoComplete="given-name"
              autoFocus
            />
            <TextField
              ref={lastField}
              placeholder={translate('LastName')}
              value={lastName}
              onChangeText={(text) => setTyped({ ...typed, lastName: text })}
              autoComplete="family-name"
              onSubmitEditing={() => void save()}
            />
          </View>
        )}
        <Detail
          tx="EmailAddress"
          value={person?.email}
          onEdit={() => router.open('ChangeEmailPassword')}
        />
        <Detail
          tx="RegisteredPhoneNumber"
          value={shownNumber(person)}
          onEdit={() => void changeNumber()}
        />
        <Detail tx="Cards" />
      </Card>

      <ActionSheet
        open={choosing}
        title={translate('ChangeAvatar')}
        onClose={() => setChoosing(false)}
        actions={[
          {
            title: translate('TakePhoto'),
            icon: 'camera',
            onPress: () => void changePicture('camera'),
          },
          {
            title: translate('ChooseFromLibrary'),
            icon: 'picture',
            onPress: () => void changePicture('library'),
          },
          {
            title: translate('RemoveProfilePicture'),
            icon: 'trash',
            onPress: () => void removePicture(),
          },
        ]}
      />
    </Screen>
  );
}

interface DetailProps {
  tx: TextKey;
  value?: string;
  /** Without it, the value can't be changed. */
  onEdit?: () => void;
}

function Detail({ tx, value, onEdit }: DetailProps) {
  const translate = useText();
  return (
    <View style={styles.detail}>
      <View style={styles.grow}>
        <Text tx={tx} preset="small" color={onEdit ? undefined : colors.inkFaint} />
        {!!value && <Text preset="strong">{value}</Text>}
      </View>
      <IconButton
        icon="edit"
        size={20}
        color={colors.accent}
        label="Edit"
        about={translate(tx)}
        disabled={!onEdit}
        onPress={onEdit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1, gap: 2 },
  avatar: { alignSelf: 'center', alignItems: 'center', gap: space.s },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 3,
    borderColor: colors.page,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  details: { gap: 0, paddingVertical: space.xs },
  detail: {
    minHeight: 64,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
  },
  names: { gap: space.s, paddingBottom: space.m },
});
