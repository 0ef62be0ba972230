import { useState } from 'react';

import { CodeField } from './CodeField';

interface Props {
  /** The length of a complete code. */
  cellCount: number;
  enableMask?: boolean;
  /** Called with the complete code, and with "" when the user then deletes a digit. */
  onFullfill: (code: string) => void;
  label?: string;
}

/** The field for a PIN or a TAC on a dark background. It holds the digits until the code is complete. */
export function PinCodeInput({ cellCount, enableMask, onFullfill, label = 'Code' }: Props) {
  const [code, setCode] = useState('');
  return (
    <CodeField
      tone="dark"
      length={cellCount}
      masked={enableMask}
      label={label}
      value={code}
      onChange={(next) => {
        setCode(next);
        if (next.length === cellCount) onFullfill(next);
        else if (code.length === cellCount) onFullfill('');
      }}
    />
  );
}
