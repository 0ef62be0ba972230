import { useState } from 'react';

import { CodeField } from './CodeField';

interface Props {
  /** The length of a complete code. */
  cellCount: number;
  enableMask?: boolean;
  /** Gets the complete code, and the empty text as soon as it is no longer complete. */
  onFullfill: (code: string) => void;
  label?: string;
}

/** The field for a PIN or a TAC on a dark ground. It keeps what is typed until the code is whole. */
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
