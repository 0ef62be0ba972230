/*
 * Gives the icons of the data, call and SMS counters one common size and colour.
 */
import { Icon } from '#/components/pictures/Icon';
import { colors } from '#/components/theme';

export const DataTrafficIcon = () => <Icon name="data" size={30} color={colors.onNavy} />;

export const CallIcon = () => <Icon name="voice" size={30} color={colors.onNavy} />;

export const SmsIcon = () => <Icon name="sms" size={30} color={colors.onNavy} />;
