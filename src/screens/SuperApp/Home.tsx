import { Screen } from '#/components/Screen';

export const Home = () => <Screen />;
