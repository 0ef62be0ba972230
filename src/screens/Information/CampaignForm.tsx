import { GoBackArrow } from '#/components/frames/headers';
import { TallPage } from '#/components/frames/TallPage';
import { WebPage } from '#/components/frames/WebPage';
import { useParams } from '#/hooks/navigation';
import { webAddress } from '#/utils/pageUrl';

/** The form with which people take part in a campaign; without an address, the page that says so. */
export function CampaignForm() {
  const address = webAddress(useParams<{ url: string }>().url);
  const header = <GoBackArrow />;
  return address ? <TallPage address={address} header={header} /> : <WebPage header={header} />;
}
