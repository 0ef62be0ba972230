import { seasonPassApi } from '#/api/seasonPassApi';
import { useText } from '#/hooks/useText';
import { rowsOf } from './history';
import { QuotaHistory } from './QuotaHistory';

export function TransferHistory() {
  const translate = useText();
  return (
    <QuotaHistory
      tx="TransferHistory"
      load={async (line) => {
        const answer = await seasonPassApi.getSeasonPassTransferHistory(line);
        return rowsOf(answer, answer.message === 'success' && answer.data);
      }}
      what={`${translate('Transfer')} ${translate('Recipient')}`}
      name={({ receipient }) => receipient}
    />
  );
}
