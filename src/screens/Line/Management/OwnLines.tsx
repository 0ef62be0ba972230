import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { keptList } from '#/hooks/keptList';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { useText } from '#/hooks/useText';
import { NoLines } from '#/images/Illustrations';
import { cardLines, pullProfiles, selectLine } from '#/store/lines';
import { selectedLine } from '#/store/selectors';
import { lineView } from '#/utils/lineView';
import { isYes } from '#/utils/values';
import { NumberRow } from './NumberRow';

/** What a family plan says of one of its lines. */
const familyFacts = ({ profile, SubscriberInfo: info = {} }: SubscriberLine) =>
  [
    profile?.principalLine ? 'Principal Line' : 'Supplementary Line',
    info.plan_name,
    info.account_number && `Account No. ${info.account_number}`,
  ]
    .filter(Boolean)
    .join('\n');

/** The person's lines; while a line of a family plan is selected, the lines of that plan. */
export function OwnLines() {
  const translate = useText();
  const router = useRouter();
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const numbers = useAppSelector((state) => state.root.lineNumbers);
  const inFamily = isYes(useAppSelector(selectedLine)?.data?.isFamily);

  const own = cardLines(profiles);
  const shown = inFamily ? profiles.filter((entry) => !own.includes(entry)) : own;
  const rows = shown.filter(({ status, data }) => status && data);
  const isMissing = !profiles.length && !!numbers?.length;

  const open = (entry: LineProfileEntry) => {
    selectLine(entry);
    router.open('lineAccount', { msisdn: entry.data });
  };

  return (
    <PagedList
      padded
      list={keptList(rows, pullProfiles, {
        failure: isMissing ? translate('FailedToRetrieveSubscriberProfile') : null,
      })}
      rowKey={({ data }) => String(data?.msisdn)}
      renderRow={(entry) => (
        <NumberRow
          icon="sim"
          title={String(entry.data!.msisdn)}
          subtitle={inFamily ? familyFacts(entry.data!) : lineView(entry.data!).plan}
          onPress={() => open(entry)}
        />
      )}
      empty={
        <EmptyState
          picture={NoLines}
          title={translate('Youdonthaveoneyet')}
          text={translate('lineeMessage')}
        />
      }
    />
  );
}
