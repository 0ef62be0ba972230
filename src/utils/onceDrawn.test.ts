import { onceDrawn } from './onceDrawn';

test('what did not wait for an app out of sight does not run again once it is back', () => {
  jest.useFakeTimers();
  let draw = () => {};
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementation((callback) => {
    draw = () => callback(0);
    return 1;
  });
  jest.spyOn(globalThis, 'cancelAnimationFrame').mockImplementation(() => (draw = () => {}));
  const run = jest.fn();

  onceDrawn(run);
  jest.advanceTimersByTime(100);
  draw();
  jest.runAllTimers();
  expect(run).toHaveBeenCalledTimes(1);
});
