import { Screen } from '#/components/Screen';

export const SelfCareHome = () => <Screen />;
