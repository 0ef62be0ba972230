/**
 * Reads the query of an address when it is this return page, without the values that the page had from the
 * start. One of them is a one-time value: a service may leave it out, but a wrong one belongs to another visit. A
 * gateway may add its result with a second question mark.
 */
export function queryOfReturn(address: string, returnUrl: string): URLSearchParams | undefined {
  const [page, ...queries] = address.split('?');
  const [expectedPage, expected] = returnUrl.split('?');
  if (page !== expectedPage) return undefined;
  const values = new URLSearchParams(queries.join('&').replace(/#.*$/s, ''));
  for (const [name, value] of new URLSearchParams(expected)) {
    if ((values.get(name) ?? value) !== value) return undefined;
    values.delete(name);
  }
  return values;
}
