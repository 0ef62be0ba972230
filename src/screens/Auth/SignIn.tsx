import { Screen } from '#/components/Screen';

export const SignIn = () => <Screen />;
