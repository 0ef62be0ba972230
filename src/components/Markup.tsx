import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { followLink } from '#/hooks/openOutside';
import { useOnChange } from '#/hooks/useOnChange';
import type { MarkupPicture, Paragraph } from '#/utils/markup';
import { Touchable } from './Button';
import { WholePicture } from './pictures/WholePicture';
import { Text } from './Text';
import { fonts, space, usePalette } from './theme';

interface Follow {
  /** Called when a link is tapped. By default, the link opens outside the app. */
  onLink: (address: string) => unknown;
}

/** Loads the parser on first use. */
export const readMarkup = async (html: string) =>
  (await import('#/utils/markup')).parseMarkup(html);

/** A text that the operator has written in HTML. Shows words, lists, links and pictures, and never runs a script. */
export function Markup({ html, onLink = followLink }: Partial<Follow> & { html: string }) {
  const [blocks, setBlocks] = useState<(Paragraph | MarkupPicture)[]>([]);
  useOnChange(html, () => void readMarkup(html).then(setBlocks));
  return (
    <View style={styles.blocks}>
      {blocks.map((block, at) =>
        'picture' in block ? (
          <Drawing key={at} {...block} onLink={onLink} />
        ) : (
          <Lines key={at} {...block} onLink={onLink} />
        ),
      )}
    </View>
  );
}

function Drawing({ picture, label, link, onLink }: MarkupPicture & Follow) {
  const drawing = <WholePicture source={picture} label={label} />;
  return link ? (
    <Touchable role="link" label={label || link} onPress={() => void onLink(link)}>
      {drawing}
    </Touchable>
  ) : (
    drawing
  );
}

function Lines({ spans, heading, depth, marker, onLink }: Paragraph & Follow) {
  const { accent } = usePalette();
  return (
    <View style={[styles.paragraph, { paddingLeft: Math.max(0, depth - 1) * space.l }]}>
      {depth > 0 && <Text style={[styles.text, styles.marker]}>{marker}</Text>}
      <Text
        role={heading ? 'heading' : undefined}
        style={[styles.text, styles.words, depth === 0 && styles.full]}
      >
        {spans.map(({ text, bold, italic, link }, at) => (
          <Text
            key={at}
            color={link && accent}
            role={link ? 'link' : undefined}
            onPress={link ? () => void onLink(link) : undefined}
            style={[styles.text, bold && fonts.bold, italic && styles.italic, link && styles.link]}
          >
            {text}
          </Text>
        ))}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: space.m },
  paragraph: { flexDirection: 'row' },
  text: { fontSize: 16, lineHeight: 24 },
  words: { flex: 1 },
  full: { textAlign: 'justify' },
  marker: { minWidth: space.xl },
  italic: { fontStyle: 'italic' },
  link: { textDecorationLine: 'underline' },
});
