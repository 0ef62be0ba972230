import { Screen } from '#/components/Screen';

export const SelectNumber = () => <Screen />;
