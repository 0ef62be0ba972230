import CommunitySlider from '@react-native-community/slider';

import { touch, usePalette } from '#/components/theme';

interface Props {
  /** What the slider sets, for a screen reader. */
  label: string;
  value: number;
  most: number;
  step?: number;
  onChange: (value: number) => void;
}

/** Sets an amount between 0 and `most`. */
export function Slider({ label, value, most, step = 1, onChange }: Props) {
  const { accent, line } = usePalette();
  return (
    <CommunitySlider
      accessibilityLabel={label}
      aria-valuemax={most}
      aria-valuenow={value}
      disabled={most <= 0}
      value={value}
      // The slider needs a range to place its thumb.
      maximumValue={most || 1}
      step={step}
      onValueChange={onChange}
      minimumTrackTintColor={accent}
      maximumTrackTintColor={line}
      thumbTintColor={accent}
      style={{ height: touch }}
    />
  );
}
