import { Button } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { WebPage } from '#/components/frames/WebPage';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';

/** The terms of buying now and paying later. The button opens the payment schedule. */
export function PayLaterTerms() {
  const router = useRouter();
  return (
    <WebPage
      header={<GoBackArrow />}
      address={AppConfig.minimarket.bnplTnc}
      tone="market"
      footer={(read) => (
        <Button
          tx="AgreeAndContinue"
          disabled={!read}
          onPress={() => router.open('PaymentSchedule')}
        />
      )}
    />
  );
}
