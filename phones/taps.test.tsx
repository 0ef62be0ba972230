import { fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from '#/components/Button';

const at = (timestamp: number, pageX = 100) => ({ nativeEvent: { timestamp, pageX, pageY: 400 } });

test('a second tap counts for no button that has come to the same place', () => {
  const pressed: string[] = [];
  const press = (name: string, event: object) => fireEvent.press(screen.getByText(name), event);
  render(
    <>
      <Button text="Apply" onPress={() => pressed.push('Apply')} />
      <Button text="Remove" onPress={() => pressed.push('Remove')} />
    </>,
  );
  press('Apply', at(1000));
  press('Remove', at(1300));
  // Each tap keeps the place closed for half a second more.
  press('Remove', at(1700));
  press('Apply', at(2000));
  press('Remove', at(2100, 200));
  press('Remove', at(2700, 200));
  press('Apply', { nativeEvent: {} });
  expect(pressed).toEqual(['Apply', 'Apply', 'Remove', 'Remove', 'Apply']);
});
