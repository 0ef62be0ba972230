import { Screen } from '#/components/Screen';

export const GatewayPage = () => <Screen />;
