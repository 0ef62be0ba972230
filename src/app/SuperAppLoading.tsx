import { PulsingLogo } from './PulsingLogo';

export const SuperAppLoading = () => <PulsingLogo />;
