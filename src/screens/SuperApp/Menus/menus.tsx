import { device } from '#/api/device';
import { useAppSelector } from '#/hooks/useAppStore';
import { useCopy } from '#/hooks/useCopy';
import { useShareApp } from '#/hooks/useShareApp';
import { isSubscriber } from '#/store/selectors';
import { MenuPage, type MenuRow } from './MenuPage';

export function Security() {
  // The user is a subscriber unless the record says otherwise.
  const withoutLine = useAppSelector((state) => !isSubscriber(state));
  return (
    <MenuPage
      tx="securityText"
      icon="lock"
      rows={[
        { title: 'reseetPassword', subtitle: 'managePassword', to: 'ResetPassword' },
        { title: 'updatePin', subtitle: 'digitPIN', to: 'ChangePIN', off: withoutLine },
      ]}
    />
  );
}

const settings: MenuRow[] = [
  { title: 'Languag', subtitle: 'displayLan', off: true },
  { title: 'BubblePreference', subtitle: 'Customizefeatures', off: true },
  { title: 'notif', subtitle: 'Customizenotification', off: true },
];
export const Settings = () => <MenuPage tx="Settings" icon="settings" rows={settings} />;

/** Opened from the earlier settings. The language is the only preference. */
const preferences: MenuRow[] = [{ title: 'Languag', subtitle: 'displayLan', to: 'Language' }];
export const Preferences = () => <MenuPage tx="Preferences" icon="settings" rows={preferences} />;

const support: MenuRow[] = [
  { title: 'MiraChatbot', subtitle: 'supportchannel', to: 'LiveChat' },
  { title: 'ContactUs', subtitle: 'centredetails', to: 'ContactUs' },
  { title: 'VisitOurWebsite', subtitle: 'TARVOwebportal', to: 'AboutUs' },
  { title: 'PhysicalStores', subtitle: 'neareststore', to: 'SelfCareCenter' },
  { title: 'GiveusFeedback', subtitle: 'Helpusimprove', off: true },
];
export const Support = () => <MenuPage tx="Supp" icon="headset" rows={support} />;

export function InviteFriend() {
  const [shareApp, copied] = useShareApp();
  return (
    <MenuPage
      tx="inviteFriend"
      icon="personPlus"
      toast={copied && 'ReferralCopyToClipboard'}
      rows={[
        { title: 'ReferralProgramme', subtitle: 'Getrewarded', off: true },
        { title: 'SharetheKestrelApp', subtitle: 'Spreadtheword', to: () => void shareApp() },
      ]}
    />
  );
}

const legal: MenuRow[] = [
  { title: 'TermsandConditions', subtitle: 'Reviewtheterms', to: 'TermsConditions' },
  { title: 'PrivacyPolicy', subtitle: 'info', to: 'PrivacyPolicy' },
];
export const LegalAndPolicies = () => <MenuPage tx="LegalandPolicies" icon="shield" rows={legal} />;

/** The versions that the support team asks for. A tap on a version copies it. */
export function Diagnostics() {
  const { appVersion, osType, systemVersion } = device;
  const [copy, copied] = useCopy();
  return (
    <MenuPage
      tx="Diagnostics"
      icon="phone"
      toast={copied && 'ReferralCopyToClipboard'}
      rows={[
        {
          title: 'SuperAppVersion',
          subtitle: 'Version',
          detail: appVersion,
          to: () => void copy(appVersion),
          sign: 'copy',
        },
        {
          title: 'DeviceVersion',
          subtitle: osType === 'android' ? 'Android' : 'IOS',
          detail: systemVersion,
          to: () => void copy(systemVersion),
          sign: 'copy',
        },
        { title: 'DiagnosticsInformation', subtitle: 'DiagnosticsSupport' },
      ]}
    />
  );
}
