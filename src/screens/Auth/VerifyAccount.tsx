import { VerifyTac } from './VerifyTac';

/** Asks for the TAC that allows payments from the e-wallet of a line. */
export const VerifyAccount = () => <VerifyTac asksFirst />;
