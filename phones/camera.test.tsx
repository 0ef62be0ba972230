import { act, render, screen } from '@testing-library/react-native';
import { PermissionsAndroid } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { CardCamera } from '#/components/frames/CardCamera';
import { createAppStore } from '#/store/store';

const camera = { granted: false };
jest.mock('expo-camera', () => ({
  Camera: {
    requestCameraPermissionsAsync: async () => camera,
    getCameraPermissionsAsync: async () => camera,
  },
  CameraView: () => null,
}));

test('a camera that the user allows in the settings of the phone is on when they come back', async () => {
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 0, left: 0, right: 0, bottom: 0 };
  render(
    <Provider store={createAppStore()}>
      <SafeAreaProvider initialMetrics={{ frame, insets }}>
        <CardCamera text="Hold the card here" leaveIcon="close" onLeave={() => {}} />
      </SafeAreaProvider>
    </Provider>,
  );
  await screen.findByText(/permission/i);
  camera.granted = true;
  await act(async () => device.states.tell('active'));
  await screen.findByText('Hold the card here');
});
