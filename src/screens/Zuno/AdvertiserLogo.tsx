import { StyleSheet } from 'react-native';

import { Picture } from '#/components/pictures/Picture';
import { ZunoLogo } from '#/images/ZunoPictures';
import type { ZunoAd } from './ads';

/** The programme's own mark stands in for a logo that is missing. */
export const AdvertiserLogo = ({ ad: { thumbnail } }: { ad: ZunoAd }) =>
  thumbnail ? <Picture source={thumbnail} style={styles.logo} /> : <ZunoLogo size={32} />;

const styles = StyleSheet.create({ logo: { width: 32, height: 32, borderRadius: 8 } });
