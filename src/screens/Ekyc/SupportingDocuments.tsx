import { useState } from 'react';

import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { ActivationScreen } from './ActivationScreen';
import { DocumentPictures } from './DocumentPictures';
import { useActivation } from './useActivation';

/** What proves a visa: its pictures go along with the activation. */
export function SupportingDocuments() {
  const router = useRouter();
  const translate = useText();
  const { record, save } = useActivation();
  const [files, setFiles] = useState(record.image ?? []);
  const [tried, setTried] = useState(false);
  const isMissing = files.length === 0;

  const next = () => {
    setTried(true);
    if (isMissing) return;
    save({ image: files });
    router.open('SimActivationSummary');
  };
  return (
    <ActivationScreen
      tx="SupportingDocuments"
      text={translate('UploadSupportingDocuments3')}
      onNext={next}
    >
      <DocumentPictures
        tx="SupportingDocuments"
        files={files}
        onChange={setFiles}
        most={5}
        error={
          tried && isMissing
            ? translate('RequiredField', { field: translate('SupportingDocuments') })
            : undefined
        }
      />
    </ActivationScreen>
  );
}
