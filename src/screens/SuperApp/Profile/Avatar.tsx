import { Picture } from '#/components/Picture';

interface Props {
  /** The object-storage key of the person's picture, or the address of one just chosen. */
  source?: string;
  size: number;
}

export const Avatar = ({ source, size }: Props) => (
  <Picture
    source={source}
    otherwise="person"
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);
