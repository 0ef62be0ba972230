import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Text } from '#/components/Text';
import { radius, space, usePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { Offline } from '#/images/Illustrations';
import { forgetLists } from '#/store/keptLists';

interface Props {
  /** For a part of a screen: the error takes one line, without a picture. */
  small?: boolean;
  /** Shows no error at all, only an empty place. */
  silent?: boolean;
  children: ReactNode;
}

/**
 * Catches an error that is thrown while its children are drawn, for example over an incomplete record. Only they
 * are replaced, by an error text and a button to try again.
 */
export class Guarded extends Component<Props, { broken: boolean }> {
  state = { broken: false };

  static getDerivedStateFromError = () => ({ broken: true });

  componentDidCatch(failure: Error) {
    console.warn('A part could not be drawn:', failure);
  }

  render() {
    if (!this.state.broken) return this.props.children;
    if (this.props.silent) return null;
    const again = () => {
      forgetLists();
      this.setState({ broken: false });
    };
    return this.props.small ? <Part onRetry={again} /> : <Page onRetry={again} />;
  }
}

function Part({ onRetry }: { onRetry: () => void }) {
  const { surface } = usePalette();
  return (
    <View role="alert" style={[styles.part, { backgroundColor: surface }]}>
      <Text tx="SomethingBroke" preset="small" style={styles.text} />
      <Button tx="TryAgain" preset="soft" small onPress={onRetry} />
    </View>
  );
}

function Page({ onRetry }: { onRetry: () => void }) {
  const translate = useText();
  const router = useRouter();
  const { page } = usePalette();
  return (
    <View role="alert" style={[styles.page, { backgroundColor: page }]}>
      <Offline width={200} height={162} />
      <Text preset="title" center>
        {translate('SomethingBroke')}
      </Text>
      <Text tx="SomethingBrokeText" center />
      <Button tx="TryAgain" onPress={onRetry} />
      <Button tx="Back" preset="plain" onPress={router.back} />
    </View>
  );
}

const styles = StyleSheet.create({
  part: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    margin: space.l,
    padding: space.m,
    borderRadius: radius.l,
  },
  text: { flex: 1 },
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    padding: space.xl,
  },
});
