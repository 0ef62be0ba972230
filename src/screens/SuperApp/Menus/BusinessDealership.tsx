import { ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { AppStatusBar } from '#/components/frames/AppStatusBar';
import { Header } from '#/components/frames/Header';
import { type LayoutNode, LayoutTreeRenderer } from '#/components/frames/LayoutTreeRenderer';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { column, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { MenuPicture } from '#/images/MenuPicture';

const RenderHeader = ({ headerTitleText }: { headerTitleText: string }) => (
  <Header title={headerTitleText} band="gradient" />
);

const rows: [title: TextKey, subtitle: TextKey][] = [
  ['businessAccount', 'tarvoProgram'],
  ['loginAccount', 'tarvobusinessprogramme'],
];

function RenderTextComponent() {
  const translate = useText();
  return (
    <Card>
      {rows.map(([title, subtitle]) => (
        <Row
          key={title}
          title={translate(title)}
          subtitle={translate(subtitle)}
          sign="chevronRight"
        />
      ))}
    </Card>
  );
}

const mapComponents = {
  text: Text,
  view: View,
  statusBarTemplate: AppStatusBar,
  scrollView: ScrollView,
  imageBackground: MenuPicture,
  touchable: Touchable,
  renderTextComponent: RenderTextComponent,
  renderHeader: RenderHeader,
};

/** What the programme for companies offers. Its rows open nothing yet. */
export function BusinessDealership() {
  const translate = useText();
  const page: LayoutNode = {
    name: 'view',
    _uid: '0',
    props: { style: styles.fill },
    children: [
      {
        name: 'scrollView',
        _uid: '1',
        children: [
          { name: 'statusBarTemplate', _uid: '2', props: { style: 'light' } },
          {
            name: 'renderHeader',
            _uid: '3',
            props: { headerTitleText: translate('businessDealership') },
          },
          {
            name: 'view',
            _uid: '4',
            props: { style: styles.part },
            children: [{ name: 'imageBackground', _uid: '5', props: { icon: 'briefcase' } }],
          },
          {
            name: 'view',
            _uid: '6',
            props: { style: styles.part },
            children: [{ name: 'renderTextComponent', _uid: '7' }],
          },
        ],
      },
    ],
  };
  return (
    <Screen scroll={false} padded={false}>
      <LayoutTreeRenderer {...page} mapComponents={mapComponents} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  part: { ...column, padding: space.l, paddingBottom: 0 },
});
