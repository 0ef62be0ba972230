import { GoBackArrow } from '#/components/frames/headers';
import { TallPage } from '#/components/frames/TallPage';
import { WebPage } from '#/components/frames/WebPage';
import { useParams } from '#/hooks/navigation';
import { webAddress } from '#/utils/pageUrl';

/** The web form for taking part in a campaign. Without a valid address, `WebPage` shows its error. */
export function CampaignForm() {
  const address = webAddress(useParams<{ url: string }>().url);
  const header = <GoBackArrow />;
  return address ? <TallPage address={address} header={header} /> : <WebPage header={header} />;
}
