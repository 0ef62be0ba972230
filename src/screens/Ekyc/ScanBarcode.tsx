import { useRef } from 'react';

import { CardCamera } from '#/components/frames/CardCamera';
import { Screen } from '#/components/frames/Screen';
import { useParams, useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';

interface Params {
  onBarcodeRead: (read: { barcode: string }) => void;
}

/** Scans the serial number on the pack of a SIM card, and returns it unchanged. */
export function ScanBarcode() {
  const router = useRouter();
  const translate = useText();
  const { onBarcodeRead } = useParams<Params>();
  const taken = useRef(false);

  const take = (barcode: string) => {
    if (!barcode || taken.current) return;
    taken.current = true;
    router.back();
    onBarcodeRead?.({ barcode });
  };
  return (
    <Screen scroll={false} padded={false}>
      <CardCamera
        text={translate('ScanBarCodeMessage')}
        leaveIcon="chevronLeft"
        onLeave={router.back}
        onBarcode={take}
      />
    </Screen>
  );
}
