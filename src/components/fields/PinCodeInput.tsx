import { useState } from 'react';

import { CodeField } from './CodeField';

interface Props {
  /** The length of a complete code. */
  cellCount: number;
  enableMask?: boolean;
  /** Gets the complete code, or the empty text once every digit was deleted with the keyboard. */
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
      onChange={(next, cut) => {
        setCode(next);
        if (next.length === cellCount || (next === '' && !cut)) onFullfill(next);
      }}
    />
  );
}
