/** Only a browser needs this. */
export function closeSpot(_control: unknown, _x: number, _y: number, _isClosed: () => boolean) {}
