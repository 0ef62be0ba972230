import { useRef } from 'react';

import type { PaymentResult } from '#/api/paymentApi';
import { WebPage } from '#/components/frames/WebPage';
import { useParams, useRouter } from '#/hooks/navigation';
import type { GatewayVisit } from '#/hooks/useGateway';
import { paymentResult } from '#/utils/paymentResult';

interface Params extends GatewayVisit {
  onBack: (result: PaymentResult) => void;
}

/** Where an order is paid. It closes by itself once the gateway leads back to the app. */
export function GatewayPage() {
  const router = useRouter();
  const { url, returnUrl, post, onBack } = useParams<Params>();
  const closed = useRef(false);

  const follow = (address: string) => {
    const result = returnUrl && paymentResult(address, returnUrl);
    if (!result || closed.current) return;
    closed.current = true;
    onBack?.(result);
    router.back();
  };

  return <WebPage tx="Payments" address={url} post={post} isPrivate onAddress={follow} />;
}
