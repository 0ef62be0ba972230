import { authApi } from '#/api/authApi';
import { once } from '#/api/once';
import { translate } from '#/i18n/i18n';
import { answered, failureText, granted, refuse } from '#/utils/answers';
import { successText } from '#/utils/messages';
import { isYes } from '#/utils/values';
import * as actions from './actions';
import { type Effect, handler, leadOn, takeLatest } from './effects';

const handleResetPassword: Effect = async (action, api) => {
  const { dispatch } = api;
  dispatch(actions.loadingLoad(action.from));
  try {
    const { message, data: outcome } = await authApi.resetPassword(action.data);
    if (isYes(outcome?.status)) {
      dispatch(actions.resetPasswordSuccess());
      dispatch(actions.setSuccess(successText({ message }, translate('RequestAccepted'))));
      leadOn(action, api);
    } else {
      dispatch(actions.resetPasswordFail(outcome?.message));
      if (outcome) dispatch(actions.setError(outcome.message));
    }
  } catch (failure) {
    dispatch(actions.resetPasswordFail(failureText(failure)));
    dispatch(actions.setError(failureText(failure)));
  } finally {
    dispatch(actions.loadingReset());
  }
};

/** Changes the password. The earlier form shows the success or the error that this puts into the store. */
const handleChangePassword = handler(
  async ({ old_password: oldPassword, new_password: newPassword }: actions.ChangedPassword) => {
    const request = once(authApi.resetUserPassword, { oldPassword, newPassword });
    const answer = await answered(request);
    refuse(answer.message, { 7013: 'OLDPASSWORDINCORRECT', 7044: 'BOTHPASSWORDSSAME' });
    return granted(answer, 7037);
  },
  (reason) => actions.changePasswordFail(failureText(reason)),
  (answer, { dispatch }) => {
    dispatch(actions.changePasswordSuccess(answer));
    dispatch(actions.setSuccess(translate('USERUPDATED')));
  },
  () => true,
);

export function watchPassword() {
  takeLatest(actions.RESET_PASSWORD.REQUEST, handleResetPassword);
  takeLatest(actions.CHANGE_PASSWORD.REQUEST, handleChangePassword);
}
