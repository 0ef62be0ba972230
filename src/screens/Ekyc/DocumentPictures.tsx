import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, IconButton } from '#/components/Button';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { FieldError } from '#/components/fields/FieldError';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useDocumentChoice } from '#/hooks/usePictureChoice';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { PickedFile } from '#/store/activation';

interface Props {
  tx: TextKey;
  /** The title of the sheet that offers the camera and the library. */
  title?: string;
  /** The caption of the button for the library. */
  library?: TextKey;
  files: PickedFile[];
  onChange: (files: PickedFile[]) => void;
  most?: number;
  /** Also saves a new photo in the phone's library. */
  keep?: boolean;
  error?: string;
}

/** Shows the chosen pictures of documents, and a button that adds one. */
export function DocumentPictures(props: Props) {
  const { tx, files, onChange, most = 1, keep, error, library = 'ChooseFromLibrary' } = props;
  const translate = useText();
  const { title = translate(tx) } = props;
  const [choosing, setChoosing] = useState(false);
  const choose = useDocumentChoice({ keep });
  const [add, adding] = useTask(async (source: 'camera' | 'library') => {
    const file = await choose(source);
    if (file) onChange([...files, file]);
  });

  return (
    <View style={styles.field}>
      <Text tx={tx} preset="label" />
      {files.map((file) => (
        <View key={file.uri} style={styles.file}>
          <Picture source={file.uri} otherwise="picture" style={styles.picture} />
          <View style={styles.texts}>
            <Text preset="strong" numberOfLines={2}>
              {file.name}
            </Text>
            <Text preset="small">
              {translate('FileSize')}: {((file.size ?? 0) / 1000).toFixed(2)} KB
            </Text>
            <Text preset="small">
              {translate('FileType')}: {file.type}
            </Text>
          </View>
          <IconButton
            icon="close"
            label="Delete"
            about={file.name}
            onPress={() => onChange(files.filter((other) => other !== file))}
          />
        </View>
      ))}
      {files.length < most && (
        <Button
          tx="Upload"
          icon="camera"
          style={styles.upload}
          disabled={adding}
          onPress={() => setChoosing(true)}
        />
      )}
      <FieldError text={error} />
      <ActionSheet
        open={choosing}
        title={title}
        onClose={() => setChoosing(false)}
        actions={[
          { title: translate('TakePhoto'), icon: 'camera', onPress: () => void add('camera') },
          { title: translate(library), icon: 'picture', onPress: () => void add('library') },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s },
  upload: { backgroundColor: colors.navy },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
  },
  picture: { width: 50, height: 50, borderRadius: radius.s },
  texts: { flex: 1 },
});
