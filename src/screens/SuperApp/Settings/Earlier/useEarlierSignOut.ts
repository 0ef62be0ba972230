import { selfcareProfileApi } from '#/api/selfcareProfileApi';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { loginReset } from '#/store/actions';

/** Ends the session on the phone, even if the request to the earlier service fails. */
export function useEarlierSignOut() {
  const dispatch = useAppDispatch();
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);
  return useTask(async () => {
    await selfcareProfileApi.logout({ access_token }).catch(() => {});
    dispatch(loginReset());
  });
}
