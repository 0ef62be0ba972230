import { Screen } from '#/components/Screen';

export const NotificationDetails = () => <Screen />;
