import { Screen } from '#/components/Screen';

export const TopUpHub = () => <Screen />;
