import { Screen } from '#/components/Screen';

export const Otp = () => <Screen />;
