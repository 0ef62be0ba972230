import { useState } from 'react';

import { lineApi } from '#/api/lineApi';
import { RecipientField } from '#/components/fields/RecipientField';
import { TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { RoundButton } from '#/components/RoundButton';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { getSublineRequest, requestTacRequest } from '#/store/actions';
import { readLine } from '#/store/readLine';
import { currentUser, mainNumber } from '#/store/selectors';
import { made, Refusal } from '#/utils/answers';
import { refusalText } from '#/utils/messages';
import { isYes, sameNumber } from '#/utils/values';

interface Params {
  /** Changes the nickname of a favourite, instead of adding one. */
  isEdit: boolean;
  msisdn: string;
  nickname: string;
}

/** Adds another number as a favourite with a nickname. The user confirms it with a TAC. */
export function AddFavorite() {
  const { isEdit = false, msisdn = '', nickname: before = '' } = useParams<Params>();
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const success = useSuccess();
  const own = useAppSelector(mainNumber);
  const ProfileId = useAppSelector(currentUser)?.profileId;
  const isSending = useStoreBusy();
  const [nickname, setNickname] = useState(before);
  const [number, setNumber] = useState(msisdn);
  const [problem, setProblem] = useState<string>();

  const [add, adding] = useTask(async () => {
    if (sameNumber(number, own)) {
      throw new Refusal('You are not allowed to add your own number as a favorite number');
    }
    await readLine(number, 'profile');
    // The user may have gone elsewhere meanwhile, and the next screen would open there.
    if (!router.isInFront()) return;
    // When the code has been sent, the screen to enter it opens. That screen adds the number.
    dispatch(
      requestTacRequest({
        type: 'REQUEST_ADD_SUBLINE',
        redirect: true,
        tacData: { msisdn: own, ProfileId, submsisdn: number },
        registrationData: { NickName: nickname, ProfileId, SubMsisdn: number },
        onSelect() {
          setNickname('');
          setNumber('');
        },
      }),
    );
  });

  const readFavourites = () => dispatch(getSublineRequest());
  const [rename, renaming] = useTask(
    async () => {
      await made(
        lineApi.updateSubline({ ProfileId, SubMsisdn: number, NickName: nickname }),
        ({ status, data }) => isYes(status) && data,
        // A refusal may have a true status, too.
        (answer) => new Refusal(refusalText(answer)),
      );
      readFavourites();
      void success('EditFavouriteAccountSuccess', 'Continue').then(router.back);
    },
    { reload: readFavourites },
  );

  const save = () => {
    const isMissing = !nickname.trim();
    setProblem(isMissing ? translate('EmptyNickname') : undefined);
    if (!isMissing) void rename();
  };

  return (
    <Screen
      header={<Header tx={isEdit ? 'EditFavouriteAccount' : 'AddFavouriteNumber'} />}
      busy={adding || renaming || isSending}
      alerts={{ onRetry: add }}
      footerGround={colors.page}
      footer={
        isEdit ? (
          <RoundButton label="Update" icon="edit" onPress={save} />
        ) : (
          <RoundButton label="Add" icon="plus" disabled={!number} onPress={add} />
        )
      }
    >
      <TextField
        tx="NickName"
        placeholder={translate('NickName')}
        value={nickname}
        onChangeText={setNickname}
        error={problem}
      />
      <RecipientField
        tx="MobileNumber"
        from="SelectPhoneContact"
        value={number}
        onChange={setNumber}
        disabled={isEdit}
      />
    </Screen>
  );
}
