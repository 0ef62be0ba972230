import { Screen } from '#/components/Screen';

export const Notifications = () => <Screen />;
