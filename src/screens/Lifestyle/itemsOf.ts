/** Returns the list. Throws when the answer has none, so that a broken answer doesn't look like an empty list. */
export function itemsOf<Row>({ data }: { data?: { items?: Row[] } }): Row[] {
  if (!Array.isArray(data?.items)) throw new Error();
  return data.items;
}
