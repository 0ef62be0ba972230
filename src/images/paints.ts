/** The colours of all pictures in the app. */
export const paints = {
  navy: '#13212E',
  slate: '#1D3450',
  blue: '#2356D5',
  sky: '#8FB4FF',
  mist: '#DCE7FF',
  white: '#FFFFFF',
  sun: '#FFB547',
} as const;
