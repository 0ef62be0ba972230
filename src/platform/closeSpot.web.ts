const controls = [
  'button',
  'iframe',
  ...['link', 'tab', 'radio', 'checkbox', 'switch'].map((role) => `[role=${role}]`),
].join();

/**
 * As long as `isClosed` returns true, every other control that comes to this spot lets touches through to what is behind
 * it. So the page can be scrolled there, and a program that drives the browser waits until the control can be pressed.
 */
export function closeSpot(control: unknown, x: number, y: number, isClosed: () => boolean) {
  const own = control as HTMLElement;
  const others = new Set<HTMLElement>();
  const look = () => {
    if (!isClosed()) return others.forEach(({ style }) => style.removeProperty('pointer-events'));
    for (const element of document.elementsFromPoint(x, y) as HTMLElement[]) {
      if (!element.matches(controls) || own.contains(element) || element.contains(own)) continue;
      others.add(element);
      element.style.setProperty('pointer-events', 'none', 'important');
    }
    // Runs before a change is drawn, so nobody can press it first.
    requestAnimationFrame(look);
  };
  look();
}
