import type { SubscriberLine } from '#/api/dashboardApi';
import { useParams } from './navigation';
import { useAppSelector } from './useAppStore';

/** The number that the screen was opened for, or else the line selected on the dashboard. */
export function useAskedNumber() {
  const selected = useAppSelector((state) => state.root.selectedMsisdn);
  return useParams<{ msisdn: SubscriberLine['msisdn'] }>().msisdn ?? selected;
}
