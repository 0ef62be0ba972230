import { useRouter } from '#/hooks/navigation';
import { useForm } from '#/hooks/useForm';
import { useText } from '#/hooks/useText';
import { ActivationScreen } from './ActivationScreen';
import { DocumentPictures } from './DocumentPictures';
import { useActivation } from './useActivation';

/** Asks for pictures that prove the visa. They are sent with the activation. */
export function SupportingDocuments() {
  const router = useRouter();
  const translate = useText();
  const { record, save } = useActivation();
  const { form, change, problems, check } = useForm({ files: record.image ?? [] }, ({ files }) => ({
    files: files.length
      ? undefined
      : translate('RequiredField', { field: translate('SupportingDocuments') }),
  }));

  const next = () => {
    if (!check()) return;
    save({ image: form.files });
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
        files={form.files}
        onChange={(files) => change({ files })}
        most={5}
        error={problems.files}
      />
    </ActivationScreen>
  );
}
