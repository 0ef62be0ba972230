import { WebPage } from '#/components/frames/WebPage';
import { useParams } from '#/hooks/navigation';
import { FinanceHeader } from './FinanceHeader';
import type { FinanceRouteData } from './products';

/** The full terms of a campaign. */
export function CampaignFinance() {
  const { data } = useParams<{ data: FinanceRouteData }>();
  return <WebPage header={<FinanceHeader />} address={data?.url} />;
}

/** A web page that the declaration links to. */
export function SavePlus() {
  const { data } = useParams<{ data: FinanceRouteData }>();
  return <WebPage header={<FinanceHeader title={data?.title} />} address={data?.url} />;
}
