import { VerifyTac } from './VerifyTac';

/** Proves with a TAC that the e-wallet of a line may be paid from. */
export const VerifyAccount = () => <VerifyTac asksFirst />;
