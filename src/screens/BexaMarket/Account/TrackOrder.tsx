import { useState } from 'react';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { WebPage } from '#/components/frames/WebPage';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { useParams } from '#/hooks/navigation';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { grantedAtMarket } from '#/utils/answers';
import { forDealers } from './forDealers';

async function findPage(trackingNo: string) {
  const { link } = grantedAtMarket(await bexaMarketApi.getTrackingLink({ trackingNo }), 7401);
  if (!link) throw new Error();
  return link;
}

/** Shows the courier's page that tracks a parcel. */
export const TrackOrder = forDealers(
  function Tracking() {
    const { TrackingNo = '' } = useParams<{ TrackingNo: string }>();
    const [link, setLink] = useState('');
    const [load, loading, problem] = useTask(async () => setLink(await findPage(TrackingNo)), {
      reads: true,
      onFailure: 'retry',
    });
    useOnOpen(() => void load());

    const header = <GoBackArrowBEXA title="Track Order" />;
    if (link) return <WebPage tone="bexa" header={header} address={link} />;
    return (
      <Screen tone="bexa" header={header} busy={loading}>
        {problem && <LoadFailed text={problem} onRetry={() => void load()} />}
      </Screen>
    );
  },
  { closes: true },
);
