import { contentPage } from '#/components/frames/contentPage';
import { GoBackArrow, GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Text } from '#/components/Text';
import { AppConfig } from '#/config/appConfig';
import { useText } from '#/hooks/useText';

const { aboutUs, faq } = AppConfig.bexaMarket;
const look = { tone: 'bexa', ground: '#06090B', plain: true } as const;

export const BexaFaq = contentPage({ ...look, title: 'FAQ', address: faq });
export const AboutBEXA = contentPage({ ...look, title: 'About BEXA', address: aboutUs });

/** A page that has no content yet. */
const comingPage = (title: string) =>
  function ComingPage() {
    const translate = useText();
    return (
      <Screen tone="bexa" header={<GoBackArrowBEXA title={title} />}>
        <EmptyState icon="clock" title={translate('ComingSoon')} text={translate('ComeBackSoon')} />
      </Screen>
    );
  };
export const Incentives = comingPage('Incentives');
export const Inventory = comingPage('Inventory');
export const BexaNotifications = comingPage('Notifications');
export const ReportIssue = comingPage('Report Issue');
export const Fenwa = comingPage('Fenwa');

export const TransactionHistory = () => (
  <Screen tone="bexa" header={<GoBackArrow />}>
    <Text>BEXA Transaction History</Text>
  </Screen>
);
