import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PickNumber } from '#/components/lists/PickNumber';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useText } from '#/hooks/useText';
import { getSublineRequest } from '#/store/actions';
import { lineView } from '#/utils/lineView';
import { toOperatorForm } from '#/utils/toOperatorForm';

interface Params {
  updateSelectedNumber: (number: string) => void;
}

/** Lets the user pick an own line or a favourite number. */
export function SelectNumber() {
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const { updateSelectedNumber } = useParams<Params>();
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const favourites = useAppSelector((state) => state.subline.data);
  useOnFocus(() => void dispatch(getSublineRequest()));

  const lines = profiles.flatMap(({ data }) => (data ? lineView(data) : []));
  const pick = (number: string) => {
    updateSelectedNumber?.(toOperatorForm(number));
    router.back();
  };

  return (
    <Screen header={<Header tx="RecipientNumber" />} scroll={false} padded={false}>
      <PickNumber
        groups={[
          {
            title: translate('FavouriteNumber'),
            numbers: favourites.map(({ NickName, SubLineMSISDN }) => ({
              name: NickName || SubLineMSISDN,
              number: SubLineMSISDN,
            })),
          },
          {
            title: translate('LineAccount'),
            numbers: lines.map(({ plan, number }) => ({ name: plan, number })),
          },
        ]}
        onPick={pick}
        empty={
          <EmptyState
            icon="contacts"
            title={translate('NothingHere')}
            text={translate('NumbersHere')}
          />
        }
      />
    </Screen>
  );
}
