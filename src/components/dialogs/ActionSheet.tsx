import { View } from 'react-native';

import { Button } from '#/components/Button';
import { Row } from '#/components/Card';
import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import { Sheet } from './Sheet';

interface Props {
  open: boolean;
  title: string;
  /** An action without `onPress` is shown, but disabled. */
  actions: { title: string; icon: IconName; onPress?: () => void }[];
  onClose: () => void;
}

/** Offers a few actions in a sheet at the bottom. */
export function ActionSheet({ open, title, actions, onClose }: Props) {
  const translate = useText();
  return (
    <Sheet
      open={open}
      title={title}
      onClose={onClose}
      footer={<Button text={translate('Cancel')} preset="secondary" onPress={onClose} />}
    >
      <View>
        {actions.map((action) => (
          <Row
            key={action.title}
            title={action.title}
            icon={action.icon}
            sign={false}
            disabled={!action.onPress}
            onPress={() => {
              onClose();
              action.onPress?.();
            }}
          />
        ))}
      </View>
    </Sheet>
  );
}
