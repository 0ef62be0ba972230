import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { useAppSelector } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { textIn, translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { changeLanguage } from '#/store/language';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';

/** Each language in its own words. */
const languages = { en: 'English', my: 'Bahasa Melayu', ch: '中文', id: 'Bahasa Indonesia' };

export function Language() {
  const locale = useAppSelector((state) => state.root.locale);
  const [choose, changing] = useTask(async (code: string) => {
    await changeLanguage(code).catch(() => {
      throw new Refusal(translate('NetworkError'));
    });
    const say = (key: TextKey) => textIn(code, key);
    const text = say('SaveLanguageSuccess');
    await ask({ kind: 'success', text, buttons: [say('OK')], about: 'app' });
  });

  return (
    <Screen header={<Header tx="languages" band="none" />} busy={changing}>
      <Card>
        {Object.entries(languages).map(([code, name]) => (
          <Row key={code} title={name} chosen={code === locale} onPress={() => void choose(code)} />
        ))}
      </Card>
    </Screen>
  );
}
