/*
 * Collects a rating, a comment and the masking choice for one order line and sends them through
 * the `addReview` of the given market. The button calls `submit` from `useOrderForm`, which first
 * asks the buyer, then runs `send`, and calls `close` after the answer is accepted. Dismissing the
 * sheet goes through the same `close`, so both ways leave a fresh rating and comment for the next
 * order line.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Market, OrderLine } from '#/api/market';
import { marketApis } from '#/api/markets';
import { once } from '#/api/once';
import { Button, IconButton } from '#/components/Button';
import { FormSheet } from '#/components/dialogs/FormSheet';
import { Loader } from '#/components/dialogs/Loader';
import { CheckBox } from '#/components/fields/CheckBox';
import { TextField } from '#/components/fields/TextField';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { useOrderForm } from './useOrderForm';

/**
 * The position gives the rating: 'Good' at index 2 stands for 3 stars. The words are also the keys
 * of the stars, so they must differ from each other.
 */
const words = ['Terrible', 'Bad', 'Good', 'Very Good', 'Amazing'];

export interface OrderFormProps {
  market: Market;
  /** The line of the order that the form is about. The sheet is open as long as there is one. */
  line?: OrderLine;
  onClose: () => void;
}

interface Props extends OrderFormProps {
  /** Reads the orders again. */
  reload?: () => Promise<unknown>;
}

/** The form for a buyer's review of a product. The choice to hide the name stays for the next review. */
export function ReviewSheet({ market, line, onClose, reload }: Props) {
  const translate = useText();
  // Counts from 1, not from 0, and starts at the best rating, 5. Pressing the star at index 2 sets
  // 3, which fills the stars at 0, 1 and 2 and checks only the last of them.
  const [rating, setRating] = useState(words.length);
  const [comment, setComment] = useState('');
  const [masked, setMasked] = useState(true);
  // Resets the fields by hand, because this component keeps its state while the sheet is closed.
  // `masked` is left out on purpose.
  const close = () => {
    setRating(words.length);
    setComment('');
    onClose();
  };

  const { addReview } = marketApis[market];
  const [submit, busy] = useOrderForm({
    question: 'SubmitReviewRate',
    // The empty slug only satisfies the type: without a line the sheet is closed and its button
    // can't be pressed.
    send: () =>
      once(addReview, {
        productSlug: line?.productId ?? '',
        rating,
        comment: comment.trim(),
        is_masked: masked,
      }),
    code: 1054,
    success: 'ReviewRateSubmitSuccess',
    onClose: close,
    reload,
  });

  return (
    <>
      <FormSheet
        open={!!line}
        title={translate('ReviewRate')}
        onClose={close}
        footer={<Button tx="Submit" onPress={() => void submit()} />}
      >
        <View>
          <Text preset="strong" center>
            {words[rating - 1]}
          </Text>
          <View role="radiogroup" aria-label={translate('ReviewRate')} style={styles.stars}>
            {words.map((word, at) => (
              <IconButton
                key={word}
                icon="star"
                label="ReviewRate"
                about={word}
                role="radio"
                aria-checked={at === rating - 1}
                size={32}
                color="#F5A623"
                filled={at < rating}
                onPress={() => setRating(at + 1)}
              />
            ))}
          </View>
        </View>
        <TextField
          placeholder={translate('Review')}
          value={comment}
          onChangeText={setComment}
          multiline
          numberOfLines={8}
        />
        <CheckBox label="Hide my Identity?" checked={masked} onChange={setMasked}>
          <Text preset="strong">Hide my Identity?</Text>
          <Text preset="small">Reviewer detail will be masked</Text>
        </CheckBox>
      </FormSheet>
      <Loader loader={busy} />
    </>
  );
}

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center', gap: space.s },
});
