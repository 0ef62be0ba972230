import { Screen } from '#/components/Screen';

export const VerifyAccount = () => <Screen />;
