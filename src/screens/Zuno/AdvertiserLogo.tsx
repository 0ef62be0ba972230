import { StyleSheet } from 'react-native';

import { Picture } from '#/components/pictures/Picture';
import { ZunoLogo } from '#/images/ZunoPictures';
import type { ZunoAd } from './ads';

/** Shows the advertiser's logo, or the programme's own when there is none. */
export const AdvertiserLogo = ({ ad: { thumbnail } }: { ad: ZunoAd }) =>
  thumbnail ? <Picture source={thumbnail} style={styles.logo} /> : <ZunoLogo size={32} />;

const styles = StyleSheet.create({ logo: { width: 32, height: 32, borderRadius: 8 } });
