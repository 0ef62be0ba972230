import { useRef } from 'react';

import type { PaymentResult } from '#/api/paymentApi';
import { WebPage } from '#/components/frames/WebPage';
import { AppConfig } from '#/config/appConfig';
import { useParams, useRouter } from '#/hooks/navigation';
import type { GatewayVisit } from '#/hooks/payments/ways';
import { gatewayOutcome } from '#/utils/paymentOutcome';
import { paymentResult, resultAnywhere } from '#/utils/paymentResult';

interface Params extends GatewayVisit {
  onBack: (result: PaymentResult) => void;
}

/** The web page on which the user pays an order. It closes when the gateway leads back to the app. */
export function GatewayPage() {
  const { onBack, ...visit } = useParams<Params>();
  return <PaymentPage {...visit} onEnd={onBack} />;
}

/** The same for the markets' card gateway, which may end on a page of its own. */
export function CardGatewayPage() {
  const { onBack, ...visit } = useParams<Params>();
  return <PaymentPage {...visit} endsAnywhere onEnd={onBack} />;
}

interface EarlierParams {
  /** The number of the order, and the address to which the gateway returns. */
  info: { order_id: string; returnUrl: string };
  onBack: (result: PaymentResult) => void;
  /** Called at the end. `reload` is true after a payment, because the lines have changed. */
  onReload: (change: { reload: boolean }) => void;
}

/** The same for an order of the self-care service. The number of the order leads to its page. */
export function EarlierGatewayPage() {
  const { info, onBack, onReload } = useParams<EarlierParams>();
  const order = info && encodeURIComponent(info.order_id);
  return (
    <PaymentPage
      url={order && `${AppConfig.paymentUrl}order=${order}`}
      returnUrl={info?.returnUrl}
      onEnd={(result) => {
        onBack?.(result);
        onReload?.({ reload: gatewayOutcome(result) === 'paid' });
      }}
    />
  );
}

interface Props extends Partial<GatewayVisit> {
  endsAnywhere?: boolean;
  onEnd?: (result: PaymentResult) => void;
}

function PaymentPage({ url, returnUrl, post, endsAnywhere, onEnd }: Props) {
  const router = useRouter();
  const closed = useRef(false);

  const follow = (address: string) => {
    const result =
      (returnUrl && paymentResult(address, returnUrl)) || (endsAnywhere && resultAnywhere(address));
    if (!result || closed.current) return;
    closed.current = true;
    onEnd?.(result);
    router.back();
  };

  return <WebPage tx="Payments" address={url} post={post} isPrivate pays onAddress={follow} />;
}
