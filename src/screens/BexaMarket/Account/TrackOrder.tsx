import { useState } from 'react';

import { bexaMarketApi } from '#/api/bexaMarketApi';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { WebPage } from '#/components/frames/WebPage';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { expectCode } from '#/hooks/granted';
import { useParams } from '#/hooks/navigation';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';

/** Where a parcel is, on the page of its courier. */
export function TrackOrder() {
  const { TrackingNo = '' } = useParams<{ TrackingNo: string }>();
  /** Null when the market has none. */
  const [link, setLink] = useState<string | null>();
  const [load, loading] = useTask(
    async () => {
      setLink(undefined);
      const answer = await bexaMarketApi.getTrackingLink({ trackingNo: TrackingNo });
      setLink(expectCode(answer, 7401).link ?? null);
    },
    { onFailure: 'retry', leave: () => setLink(null) },
  );
  useOnOpen(() => void load());

  const header = <GoBackArrowBEXA title="Track Order" />;
  if (link) return <WebPage tone="bexa" header={header} address={link} />;
  return (
    <Screen tone="bexa" header={header} busy={loading}>
      {link === null && <LoadFailed onRetry={() => void load()} />}
    </Screen>
  );
}
