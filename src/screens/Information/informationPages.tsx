import { contentPage } from '#/components/frames/contentPage';
import { WebPage } from '#/components/frames/WebPage';
import { AppConfig } from '#/config/appConfig';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { inLanguage } from '#/utils/pageUrl';

export const Faq = contentPage({ tx: 'FAQ', address: AppConfig.faqUrl });
export const PrivacyPolicy = contentPage({ tx: 'PrivacyPolicy', address: AppConfig.ppUrl });

/** The terms of the app, or of the programme that the query names. */
export function TermsConditions() {
  const { qString } = useParams<{ qString: string }>();
  const locale = useAppSelector((state) => state.root.locale);
  return (
    <WebPage
      tx="TermsConditions"
      address={inLanguage(`${AppConfig.tncUrl}${qString ?? ''}`, locale)}
    />
  );
}

interface SiteParams {
  kestrelMarket: boolean;
  /** Any truthy value opens the sign-up. */
  signUp: unknown;
}

/** The operator's web site for its market, for new customers or for subscribers. */
export function AboutUs() {
  const { kestrelMarket, signUp } = useParams<SiteParams>();
  if (kestrelMarket) return <WebPage address={AppConfig.tarvoKestrelMarketUrl} />;
  if (signUp) return <WebPage address={AppConfig.nonSubSignup} />;
  return <WebPage tx="AboutUs" address={AppConfig.tarvoSubcriberUrl} />;
}

/** The operator's contact page. Tiles on the home screen open their own web pages here, too. */
export function ContactUs() {
  const { superRoutes } = useParams<{ superRoutes: string }>();
  return superRoutes ? (
    <WebPage address={superRoutes} />
  ) : (
    <WebPage tx="ContactUs" address={AppConfig.ContactUsUrl} />
  );
}
