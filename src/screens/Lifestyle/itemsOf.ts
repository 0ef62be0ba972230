/** The entries of a list; an answer without one says nothing, not even that there are none. */
export function itemsOf<Row>({ data }: { data?: { items?: Row[] } }): Row[] {
  if (!Array.isArray(data?.items)) throw new Error();
  return data.items;
}
