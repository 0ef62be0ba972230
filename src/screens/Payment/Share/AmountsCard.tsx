import { useState } from 'react';

import { IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { GestureHint } from '#/components/dialogs/GestureHint';
import { Tooltip } from '#/components/dialogs/Tooltip';
import { useText } from '#/hooks/useText';
import { AmountRow } from './AmountRow';
import type { Amounts, Limit } from './amounts';

interface Props {
  amounts: Amounts;
  limits: Record<keyof Amounts, Limit>;
  onChange: (amounts: Amounts) => void;
}

/** Lets the user set how much data and how many messages and minutes to share. */
export function AmountsCard({ amounts, limits, onChange }: Props) {
  const translate = useText();
  const [explained, setExplained] = useState(false);
  const row = (of: keyof Amounts) => ({
    value: amounts[of],
    limit: limits[of],
    onChange: (value: number) => onChange({ ...amounts, [of]: value }),
  });
  const most = translate('MaxShareData');
  return (
    <Card>
      <AmountRow
        {...row('data')}
        tx="Data"
        unit="GB"
        info={
          <Tooltip open={explained} text={most} onClose={() => setExplained(false)}>
            <IconButton
              icon="info"
              size={20}
              label="More"
              about={most}
              onPress={() => setExplained(true)}
            />
          </Tooltip>
        }
        hint={(amount) => <GestureHint content={amount} />}
      />
      <AmountRow {...row('sms')} tx="SMS" unit={translate('SMS').toLowerCase()} />
      <AmountRow {...row('voice')} tx="Voice" unit={translate('mins')} />
    </Card>
  );
}
