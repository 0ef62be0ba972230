import { useRef } from 'react';

import type { PaymentResult } from '#/api/paymentApi';
import { WebPage } from '#/components/frames/WebPage';
import { useParams, useRouter } from '#/hooks/navigation';
import { paymentResult } from '#/hooks/usePayment';

interface Params {
  /** The order's page at the gateway. */
  url: string;
  onBack: (result: PaymentResult) => void;
}

/** Where an order is paid. It closes by itself once the gateway leads back to the app. */
export function GatewayPage() {
  const router = useRouter();
  const { url, onBack } = useParams<Params>();
  const closed = useRef(false);

  const follow = (address: string) => {
    const result = paymentResult(address);
    if (!result || closed.current) return;
    closed.current = true;
    onBack?.(result);
    router.back();
  };

  return <WebPage tx="Payments" address={url} onAddress={follow} />;
}
