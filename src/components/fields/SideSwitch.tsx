import { View } from 'react-native';

import { NoLine } from '#/components/lists/NoLine';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { areLinesKnown } from '#/store/selectors';
import { SegmentSwitch } from './SegmentSwitch';

interface Props {
  forMe: boolean;
  onChange: (forMe: boolean) => void;
  /**
   * False: the user has no line to choose, so only "Other" is possible. While the lines have not been read, both are, and
   * the switch says so and offers to read them.
   */
  hasOwn?: boolean;
  /** The height of an own line's card in this form. While the lines are being read, the card's place is kept. */
  cardHeight?: number;
  disabled?: boolean;
}

/** Whom a purchase is for: one of the user's own lines, or another number. */
export function SideSwitch({ forMe, onChange, hasOwn = true, cardHeight, disabled }: Props) {
  const translate = useText();
  const isKnown = useAppSelector(areLinesKnown);
  return (
    <>
      <SegmentSwitch
        label={translate('Recipient')}
        options={[
          { value: 'me', label: translate('Me') },
          { value: 'other', label: translate('Other') },
        ]}
        value={forMe ? 'me' : 'other'}
        onChange={(side) => onChange(side === 'me')}
        disabled={disabled || (!hasOwn && isKnown)}
      />
      {!hasOwn && !isKnown && (
        <View style={forMe && { minHeight: cardHeight, justifyContent: 'center' }}>
          <NoLine small />
        </View>
      )}
    </>
  );
}
