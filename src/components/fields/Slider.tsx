import CommunitySlider from '@react-native-community/slider';

import { touch, usePalette } from '#/components/theme';

interface Props {
  /** What is set with it, for a screen reader. */
  label: string;
  value: number;
  most: number;
  step?: number;
  onChange: (value: number) => void;
}

/** An amount between nothing and the most, set with a thumb. */
export function Slider({ label, value, most, step = 1, onChange }: Props) {
  const { accent, line } = usePalette();
  return (
    <CommunitySlider
      accessibilityLabel={label}
      aria-valuemax={most}
      aria-valuenow={value}
      disabled={most <= 0}
      value={value}
      // Without a range the slider would not know where its thumb is.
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
