import { Picture } from './Picture';

interface Props {
  /** The object-storage key of the picture, or the address of a picture just chosen. */
  source?: string | null;
  size?: number;
}

/** The picture of a person or a shop in a round frame. */
export const Avatar = ({ source, size = 40 }: Props) => (
  <Picture
    source={source}
    otherwise="person"
    style={{ width: size, height: size, borderRadius: size / 2, overflow: 'hidden' }}
  />
);
