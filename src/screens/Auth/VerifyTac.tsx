import { Screen } from '#/components/Screen';

export const VerifyTac = () => <Screen />;
