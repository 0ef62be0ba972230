import { Screen } from '#/components/Screen';

export const Profile = () => <Screen />;
