/**
 * Returns the list. An empty one may be missing in the answer. Throws when the answer has no data at all, so that a
 * broken answer doesn't look like an empty list.
 */
export function itemsOf<Row>({ data }: { data?: { items?: Row[] } }): Row[] {
  if (typeof data !== 'object') throw new Error();
  return data.items ?? [];
}
