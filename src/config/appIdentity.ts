export const AppIdentity = { name: 'tarvokestrelapp', displayName: 'TARVO KESTREL' } as const;
