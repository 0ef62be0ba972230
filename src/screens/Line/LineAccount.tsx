import { Screen } from '#/components/Screen';

export const LineAccount = () => <Screen />;
