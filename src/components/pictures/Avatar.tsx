import { Picture } from './Picture';

interface Props {
  /** The object-storage key of the person's picture, or the address of one just chosen. */
  source?: string | null;
  size?: number;
}

/** A person, in a round frame. */
export const Avatar = ({ source, size = 40 }: Props) => (
  <Picture
    source={source}
    otherwise="person"
    style={{ width: size, height: size, borderRadius: size / 2, overflow: 'hidden' }}
  />
);
