/*
 * Shows a button that fetches the bills of one line and then opens a dialog with them. A press on
 * a bill there asks for its link and opens it outside the app. `statements` is both the list and
 * the open state of the dialog, and the two tasks share one loader.
 */
import { useState } from 'react';

import { billingApi, type BillStatement } from '#/api/billingApi';
import { Button } from '#/components/Button';
import { Loader } from '#/components/dialogs/Loader';
import { useRouter } from '#/hooks/navigation';
import { openOutside } from '#/hooks/openOutside';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { accepted, Refusal } from '#/utils/answers';
import { PopUpListAlert } from './PopUpListAlert';

/** Lists the monthly bills of a postpaid line. A bill opens outside the app. */
export function BillStatements({ msisdn }: { msisdn: string }) {
  const router = useRouter();
  const translate = useText();
  // Undefined keeps the dialog closed. An empty list opens it, so that the user sees that there
  // are no bills.
  const [statements, setStatements] = useState<BillStatement[]>();

  const [list, listing] = useTask(
    async () => {
      const answer = await billingApi.invoiceList({ msisdn });
      accepted(answer);
      // Takes a single bill as well as a list: `flat` leaves one bill as a list of one and unwraps
      // a list by one level. A missing list becomes empty.
      setStatements([answer.data?.list ?? []].flat());
    },
    { reads: true },
  );

  const [download, opening] = useTask(
    async (statement: BillStatement) => {
      const { billingCycle: billCycleDay, invmonth: month, invyear: year } = statement;
      const answer = await billingApi.getBillPayment({ billCycleDay, month, msisdn, year });
      accepted(answer);
      // A link may have led the user elsewhere. The bill must not cover what they do there.
      if (!router.isInFront()) return;
      const opened = await openOutside(answer.data?.url);
      if (!opened) throw new Refusal(translate('BillingStatementNotAvailable'));
    },
    { reads: true },
  );

  return (
    <>
      <Button small preset="soft" icon="download" tx="DownloadBillStatement" onPress={list} />
      <PopUpListAlert
        isOpen={!!statements}
        headerTitle={translate('BillStatement')}
        data={statements ?? []}
        onPressDownload={download}
        buttonCancelAction={() => setStatements(undefined)}
      />
      <Loader loader={listing || opening} />
    </>
  );
}
