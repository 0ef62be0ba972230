import { seasonPassApi } from '#/api/seasonPassApi';
import { useText } from '#/hooks/useText';
import { rowsOf } from './history';
import { QuotaHistory } from './QuotaHistory';

export function SeasonPassHistory() {
  const translate = useText();
  return (
    <QuotaHistory
      tx="SeasonPassHistory"
      load={async (line) => {
        const answer = await seasonPassApi.getSeasonPassPurchaseHistory(line);
        return rowsOf(answer, answer.data);
      }}
      what={translate('SeasonPass')}
      name={({ prodCode, receipient }) => [prodCode, receipient].filter(Boolean).join(' | ')}
    />
  );
}
