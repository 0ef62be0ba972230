import { Screen } from '#/components/Screen';

export const Pin = () => <Screen />;
