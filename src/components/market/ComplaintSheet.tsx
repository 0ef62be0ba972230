import { useState } from 'react';

import { marketApis } from '#/api/markets';
import { once } from '#/api/once';
import { Button } from '#/components/Button';
import { FormSheet } from '#/components/dialogs/FormSheet';
import { Loader } from '#/components/dialogs/Loader';
import { TextField } from '#/components/fields/TextField';
import { useText } from '#/hooks/useText';
import type { OrderFormProps } from './ReviewSheet';
import { useOrderForm } from './useOrderForm';

/** The form for a refund, with the reason. */
export function ComplaintSheet({ market, line, onClose }: OrderFormProps) {
  const translate = useText();
  const [topic, setTopic] = useState('');
  const [text, setText] = useState('');
  const close = () => {
    setTopic('');
    setText('');
    onClose();
  };

  const { addComplain } = marketApis[market];
  const [submit, busy] = useOrderForm({
    question: 'SubmitRefundForm',
    send: () =>
      once(addComplain, {
        transactionId: line?._id ?? '',
        complainTopic: topic,
        complainMessage: text.trim(),
      }),
    code: 1803,
    success: 'RefundSubmitSuccess',
    onClose: close,
  });

  return (
    <>
      <FormSheet
        open={!!line}
        title={translate('Refund')}
        onClose={close}
        footer={<Button tx="Submit" disabled={!topic || !text} onPress={() => void submit()} />}
      >
        <TextField
          placeholder={translate('EnterTypeConcern')}
          value={topic}
          onChangeText={setTopic}
          multiline
          numberOfLines={2}
        />
        <TextField
          placeholder={translate('EnterHereMessage')}
          value={text}
          onChangeText={setText}
          multiline
          numberOfLines={8}
        />
      </FormSheet>
      <Loader loader={busy} />
    </>
  );
}
