import { useText } from '#/hooks/useText';
import { SegmentSwitch } from './SegmentSwitch';

interface Props {
  forMe: boolean;
  onChange: (forMe: boolean) => void;
  disabled?: boolean;
}

/** Whom a purchase is for: one of the user's own lines, or another number. */
export function SideSwitch({ forMe, onChange, disabled }: Props) {
  const translate = useText();
  return (
    <SegmentSwitch
      label={translate('Recipient')}
      options={[
        { value: 'me', label: translate('Me') },
        { value: 'other', label: translate('Other') },
      ]}
      value={forMe ? 'me' : 'other'}
      onChange={(side) => onChange(side === 'me')}
      disabled={disabled}
    />
  );
}
